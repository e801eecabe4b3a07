// For screens that can do nothing useful before every sensor is known.
import { useEffect } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useProgressWhile } from '@/components/hooks/useProgressWhile';
import { WHOLE_DEVICE_LIST_LOADING_PROCESS_ID } from '@/core/feedback/progress';
import { useAppSelector } from '@/core/store';
import { selectAssetListStatus } from './selectors';

const settled = new Set<string>(['SUCCESS', 'ERROR', 'REFRESHING']);

/** Draws nothing, so that no change of the list draws its screen anew. */
export const WaitForWholeDeviceListLoad = ({
  setDeviceListLoaded,
}: {
  setDeviceListLoaded?: (isLoaded: boolean) => void;
}) => {
  const isLoaded = settled.has(useAppSelector(selectAssetListStatus));
  const tellHost = useLatestRef(setDeviceListLoaded);
  useProgressWhile(!isLoaded, WHOLE_DEVICE_LIST_LOADING_PROCESS_ID);
  useEffect(() => tellHost.current?.(isLoaded), [isLoaded, tellHost]);
  return null;
};
