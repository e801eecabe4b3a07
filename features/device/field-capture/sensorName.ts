import type { RootState } from '@/core/store';
import { selectCachedDevices } from '@/features/device/assets/public';

/** As people know it, whichever plant is on screen; of another organisation only its number is at hand. */
export const sensorName = (state: RootState, deviceId: number): string =>
  selectCachedDevices(state).find(({ id }) => id === deviceId)?.name || `sensor ${deviceId}`;
