import { useCallback, useEffect, useLayoutEffect, useRef } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useSafeIsFocused } from '@/components/hooks/useSafeIsFocused';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { GetPowertrainActions } from './cloud/actions';
import { PowertrainActions } from './form/actions';
import type { SavedPowertrainParams } from './routes';
import { selectPowertrainRequests } from './selectors';

/** Fetches a powertrain, loads it into the editor's form and then lets the caller open the editor. */
export const usePowertrainEditor = (openEditor: (params: SavedPowertrainParams) => void) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const isFocused = useSafeIsFocused();
  const awaitedMode = useRef<SavedPowertrainParams['mode']>(undefined);
  const fetched = useAppSelector(state => selectPowertrainRequests(state).getPowertrain);
  const latest = useLatestRef(openEditor);

  const giveUp = useCallback(() => {
    if (!awaitedMode.current) return;
    awaitedMode.current = undefined;
    dispatch(GetPowertrainActions.getPowertrainReset());
  }, [dispatch]);

  // A link may lead to another screen or organisation before the answer comes. An editor that still opened there would
  // save into that organisation. A screen that sleeps below others ends its layout effects only.
  useLayoutEffect(() => (isFocused ? giveUp : undefined), [isFocused, slug, giveUp]);

  useEffect(() => {
    const { status, powertrain } = fetched;
    const mode = awaitedMode.current;
    if (status === 'ERROR') giveUp();
    if (status !== 'SUCCESS' || !powertrain || !mode) return;
    // Other screens fetch powertrains too, and their answers must not open an editor here.
    awaitedMode.current = undefined;
    dispatch(PowertrainActions.setCurrentPowertrain(powertrain, mode));
    latest.current({ ...powertrain, mode });
  }, [fetched, dispatch, latest, giveUp]);

  return ({ powertrain_id }: { powertrain_id?: number | null }, mode: SavedPowertrainParams['mode']) => {
    if (!slug || !powertrain_id) return;
    awaitedMode.current = mode;
    dispatch(GetPowertrainActions.getPowertrain(slug, powertrain_id));
  };
};
