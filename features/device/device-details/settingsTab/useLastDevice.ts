import { useState } from 'react';
import type { DeviceRecord } from '@/core/records/device';
import { useAppSelector } from '@/core/store';
import { selectDeviceDetails } from '@/features/device/records/public';

/** After each edit the record is read anew: until it is back, the last one stays on screen. */
export const useLastDevice = (): DeviceRecord | undefined => {
  const { device } = useAppSelector(selectDeviceDetails);
  const [last, setLast] = useState(device);
  if (device && device !== last) setLast(device);
  return device ?? last;
};
