// Nobody should stand before empty tabs: the first powertrain is chosen until the user chooses another.
import { useEffect, useRef } from 'react';
import { useStore } from 'react-redux';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useSlugContext } from '@/core/contexts';
import { type RootState, useAppDispatch } from '@/core/store';
import { deepEqual } from '@/core/utils/deep';
import { PowertrainsScreenActions } from '../selection/actions';
import { selectSelectedPowertrain } from '../selection/useSelectedPowertrain';
import { findFirstPowertrain, findNode, type PowertrainTreeNode } from './treeData';
import type { PowertrainTrees, TreeFilter } from './buildTrees';

/** Wait until the tree has settled: it arrives in several steps, and its first powertrain can change. */
const settleMs = 200;

/** Compares only what the tabs use: alarm levels and last contacts change all the time. */
const isSameMachine = (one: PowertrainTreeNode, other: PowertrainTreeNode) =>
  one.name === other.name &&
  one.fq_dg_path === other.fq_dg_path &&
  deepEqual(one.device_ids ?? [], other.device_ids ?? []);

interface AutoSelection {
  trees: PowertrainTrees;
  filter: TreeFilter;
  choose: (powertrain: PowertrainTreeNode) => void;
  /** Called when nothing is selected any more. */
  forget: () => void;
}

export const useAutoSelection = (current: AutoSelection) => {
  const { slug } = useSlugContext();
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const latest = useLatestRef(current);
  const isPending = useRef(true);
  const { trees } = current;

  useEffect(
    () => () => {
      isPending.current = true;
      dispatch(PowertrainsScreenActions.removeSelectedPowertrain());
      latest.current.forget();
    },
    [slug, dispatch, latest],
  );

  useEffect(() => {
    const { filter } = latest.current;
    const settle = () => {
      const selected = selectSelectedPowertrain(store.getState());
      const known = selected && findNode(trees.ALERT_ALL, selected.id);
      if (known && !isSameMachine(known, selected)) latest.current.choose(known);
      // Somebody has deleted it: its sensors are gone too.
      if (selected && !known && trees.ALERT_ALL.length > 0) {
        isPending.current = true;
        dispatch(PowertrainsScreenActions.removeSelectedPowertrain());
        latest.current.forget();
      }
      const first = isPending.current ? findFirstPowertrain(trees[filter]) : null;
      if (!first) return;
      isPending.current = false;
      latest.current.choose(first);
    };
    const timer = setTimeout(settle, settleMs);
    return () => clearTimeout(timer);
  }, [trees, dispatch, store, latest]);
};
