/*
 * Lets a mounted screen drive the shared controller through three effects. The first starts it
 * when the slug, the key or the readiness of the sensor list changes, the second starts it again
 * on return to a screen whose controller was reset meanwhile, and the last resets it on unmount.
 * Both starts go through one function in a ref, so they use the values of the latest render.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useLatestRef } from '@/components/hooks';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { selectAssetListStatus, selectCachedDevices } from '@/features/device/assets/public';
import { VAMasterControllerActions } from '../controller/actions';
import type { VAStackParams } from '../routes';
import { getVASourceState } from '../selectors';
import { sourceOf } from './analysisTypes';

/** Starts the controller once the organisation's sensors are known, and ends it with the visit. */
export const useAnalysisStart = ({ analysisType, isVAMasterControllerAlreadyInited, key }: VAStackParams): void => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const isListReady = useAppSelector(selectAssetListStatus) === 'SUCCESS';
  const devices = useAppSelector(selectCachedDevices);
  const isTaken = useAppSelector(getVASourceState) === null;
  const isFocused = useIsFocused();
  const wasCovered = useRef(false);

  const latest = useLatestRef({
    isTaken,
    start: () => {
      if (!slug || isVAMasterControllerAlreadyInited || !isListReady) return;
      const action = VAMasterControllerActions.initVAMasterController(sourceOf(analysisType), slug, devices);
      if (action) dispatch(action);
    },
  });

  // A change of the devices alone starts nothing, since they aren't among the dependencies.
  useEffect(() => latest.current.start(), [latest, slug, key, isListReady]);

  // Another analysis that lay over this one has taken the shared controller along when it closed.
  useEffect(() => {
    // The first focus must not start the controller a second time, so the flag waits for a blur.
    // It then stays set, and from there on the null source decides.
    if (!isFocused) wasCovered.current = true;
    else if (wasCovered.current && latest.current.isTaken) latest.current.start();
  }, [isFocused, latest]);

  useEffect(() => () => void dispatch(VAMasterControllerActions.resetVAMasterController()), [dispatch]);
};
