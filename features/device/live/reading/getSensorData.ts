import { M2D, ReadWriteWrapperActions } from '@/framework/ble/public';
import { sensorDataReadTimeoutMs } from './constants';

/** Asks the connected sensor for one datapoint's value or recording. A slow answer doesn't cost the link. */
export const getSensorData = (dpid: number) =>
  ReadWriteWrapperActions.dataFormAndWrite({
    data: { request_type: M2D.sensorData, mode: 'oneshot', dpid },
    dataType: 'json',
    swModuleType: 'SensorDataLogger',
    readTimeout: sensorDataReadTimeoutMs,
    isDisconnectOnTimeout: false,
  });
