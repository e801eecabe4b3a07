// All editors share one form. A link can lead away from one of them, and the next one then takes the form over.
import { useEffect } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { type RootState, useAppDispatch, useAppSelector, useAppStore } from '@/core/store';
import { PowertrainActions } from '../form/actions';
import { MountpointActions } from '../mountpointMap/actions';
import type { EditorParams } from '../routes';
import { selectPowertrainForm } from '../selectors';

const holdsForm = (state: RootState, params: EditorParams): boolean => {
  const { mode, powertrainId } = selectPowertrainForm(state);
  return mode === params.mode && (params.mode === 'add' || powertrainId === params.powertrain_id);
};

/** Leaves the editor when the form no longer is its own: it would save what was entered for another powertrain. */
export const useOwnForm = (params: EditorParams, leave: () => void) => {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const isOwn = useAppSelector(state => holdsForm(state, params));
  const latest = useLatestRef({ params, leave });

  useEffect(() => {
    if (!isOwn) latest.current.leave();
  }, [isOwn, latest]);

  // Every visit starts from what its opener loaded.
  useEffect(
    () => () => {
      if (!holdsForm(store.getState(), latest.current.params)) return;
      dispatch(MountpointActions.resetMountpointsMap());
      dispatch(PowertrainActions.resetCurrentPowertrain());
    },
    [dispatch, store, latest],
  );
};
