// For screens that can do nothing useful before every sensor is known.
import { useEffect } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { removeProgressFor, showProgressFor, WHOLE_DEVICE_LIST_LOADING_PROCESS_ID } from '@/core/feedback/progress';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { selectAssetListStatus } from './selectors';

interface WaitForWholeDeviceListLoadProps {
  showModalProgressSpinner: boolean;
  setDeviceListLoaded?: (isLoaded: boolean) => void;
}

/**
 * A failed load counts as loaded too, so an error doesn't leave the spinner up, and a refresh
 * doesn't bring it back.
 */
const settled = new Set<string>(['SUCCESS', 'ERROR', 'REFRESHING']);

export const WaitForWholeDeviceListLoad = ({ showModalProgressSpinner, setDeviceListLoaded }: WaitForWholeDeviceListLoadProps) => {
  const dispatch = useAppDispatch();
  const isLoaded = useAppSelector(state => settled.has(selectAssetListStatus(state)));
  const tellHost = useLatestRef(setDeviceListLoaded);

  // Runs after the first render as well, so the host also hears false while the list is still
  // loading.
  useEffect(() => tellHost.current?.(isLoaded), [isLoaded, tellHost]);
  useEffect(() => {
    if (isLoaded || !showModalProgressSpinner) return;
    dispatch(showProgressFor(WHOLE_DEVICE_LIST_LOADING_PROCESS_ID));
    // Runs when the list settles, when the spinner is switched off and on unmount, so the progress
    // entry doesn't outlive its reason.
    return () => void dispatch(removeProgressFor(WHOLE_DEVICE_LIST_LOADING_PROCESS_ID));
  }, [dispatch, isLoaded, showModalProgressSpinner]);
  return null;
};
