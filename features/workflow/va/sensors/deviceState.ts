// What a device's own box says of the sensors below it.
import type { VASensorListDevice } from '../types';

export const getDeviceSelectionState = ({ sensorList }: VASensorListDevice): boolean | 'indeterminate' => {
  if (sensorList.every(({ isSelected }) => isSelected)) return true;
  return sensorList.some(({ isSelected }) => isSelected) ? 'indeterminate' : false;
};

/** The selection is full, and nothing of this device is in it. */
export const isDeviceCheckboxDisabled = ({ sensorList }: VASensorListDevice): boolean =>
  sensorList.every(({ isSelected }) => isSelected === null);
