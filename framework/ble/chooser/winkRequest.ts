import type { BLEDevice } from '@/core/phone/bluetooth.types';
import { getDeviceType } from '../identity/sensorIdentity';
import { ReadWriteWrapperActions } from '../readWrite/actions';

/** Makes the sensor blink its light; which of its processors has the light depends on the type. */
export const winkRequest = (device: BLEDevice) =>
  ReadWriteWrapperActions.dataFormAndWrite({
    dataType: 'byte_array',
    data: [5, 0],
    swModuleType: 'BMCUSysMgmt',
    mcuType: getDeviceType(device) === 'VevurUduzu' ? 'M-MCU' : 'B-MCU',
    isFireAndForget: true,
  });
