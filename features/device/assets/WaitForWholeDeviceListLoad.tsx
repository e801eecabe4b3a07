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

const settled = new Set<string>(['SUCCESS', 'ERROR', 'REFRESHING']);

export const WaitForWholeDeviceListLoad = ({
  showModalProgressSpinner,
  setDeviceListLoaded,
}: WaitForWholeDeviceListLoadProps) => {
  const dispatch = useAppDispatch();
  const status = useAppSelector(selectAssetListStatus);
  const isLoaded = settled.has(status);
  const tellHost = useLatestRef(setDeviceListLoaded);

  useEffect(() => tellHost.current?.(isLoaded), [isLoaded, tellHost]);
  useEffect(() => {
    const removeSpinner = () => void dispatch(removeProgressFor(WHOLE_DEVICE_LIST_LOADING_PROCESS_ID));
    // A screen below may have shown the same spinner, so it is removed even if this screen wants none.
    removeSpinner();
    if (showModalProgressSpinner && !settled.has(status))
      dispatch(showProgressFor(WHOLE_DEVICE_LIST_LOADING_PROCESS_ID));
    return removeSpinner;
  }, [dispatch, status, showModalProgressSpinner]);
  return null;
};
