import { useMemo } from 'react';
import { useAppSelector } from '@/core/store';
import { selectAssetList, selectCachedDevices } from '@/features/device/assets/public';
import { pathText } from './texts';

/** Where the sensors of an alarm sit, in words. */
export const usePath = (deviceIds: readonly (number | null)[]): string => {
  const devices = useAppSelector(selectCachedDevices);
  const nodes = useAppSelector(selectAssetList);
  return useMemo(() => pathText(deviceIds, devices, nodes), [deviceIds, devices, nodes]);
};
