import { useEffect, useRef } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { GetPowertrainActions } from './cloud/actions';
import { PowertrainActions } from './form/actions';
import type { SavedPowertrainParams } from './routes';
import type { PowertrainMode } from './types';

/** Fetches a powertrain, loads it into the editor's form and then lets the caller open the editor. */
export const usePowertrainEditor = (openEditor: (params: SavedPowertrainParams) => void) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const pendingMode = useRef<PowertrainMode>('add');
  const fetched = useAppSelector(state => state.features.devices.powertrain.getPowertrain);
  const latest = useLatestRef(openEditor);

  useEffect(() => {
    const { status, powertrain } = fetched;
    const mode = pendingMode.current;
    if (status === 'ERROR') pendingMode.current = 'add';
    if (status !== 'SUCCESS' || !powertrain || mode === 'add') return;
    // Reset, because other screens fetch powertrains too, and their answers must not open an editor here.
    pendingMode.current = 'add';
    dispatch(PowertrainActions.setCurrentPowertrain(powertrain, mode));
    latest.current({ ...powertrain, mode });
  }, [fetched, dispatch, latest]);

  return ({ powertrain_id }: { powertrain_id?: number | null }, mode: PowertrainMode) => {
    if (!slug || !powertrain_id) return;
    pendingMode.current = mode;
    dispatch(GetPowertrainActions.getPowertrain(slug, powertrain_id));
  };
};
