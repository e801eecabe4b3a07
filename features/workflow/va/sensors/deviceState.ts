// What a device's own box says of the sensors below it.
import type { VASensorListDevice } from '../types';

/** A sensor may measure nothing that could be analysed. */
export const hasDatapoints = ({ sensorList }: VASensorListDevice): boolean => sensorList.length > 0;

export const getDeviceSelectionState = ({ sensorList }: VASensorListDevice): boolean | 'indeterminate' => {
  if (sensorList.length > 0 && sensorList.every(({ isSelected }) => isSelected)) return true;
  return sensorList.some(({ isSelected }) => isSelected) ? 'indeterminate' : false;
};

/** The selection is full and nothing of this device is in it, or there is nothing to select. */
export const isDeviceCheckboxDisabled = ({ sensorList }: VASensorListDevice): boolean =>
  sensorList.every(({ isSelected }) => isSelected === null);
