// The datapoints that can be drawn over the trendline: all except vibrations.
import type { DeviceRecord } from '@/core/records/device';
import { reasonOf } from '@/core/sagas/apiErrorToast';
import { question } from '@/core/sagas/cloud';
import { chunkArray } from '@/core/utils/lists';
import { type DeviceDatapoints, devicesPerRequest, getRawDeviceDatapoints } from '@/features/device/records/public';
import { namesOfDevices } from '../sensors/buildList';
import { vaSensorListFilterer } from '../sensors/sensorRules';
import type { VASensorListDevice, VATraceEntry } from '../types';
import { VAAddTracetActions } from './actions';

const traceDeviceOf = (
  { device_id, datapoints }: DeviceDatapoints,
  deviceName: string,
): VASensorListDevice<VATraceEntry> => ({
  deviceID: device_id,
  deviceName,
  sensorList: datapoints
    .filter(({ sensor_type }) => sensor_type !== 'sns_accelerometer')
    .map(({ dpid, dp_name, odr, unit }) => ({
      deviceID: device_id,
      deviceName,
      name: dp_name,
      dpids: [{ id: dpid, name: dp_name, odr }],
      isSelected: false,
      unit,
    })),
});

const traceDevicesOf = (list: readonly DeviceDatapoints[], devices: readonly DeviceRecord[]) => {
  const names = namesOfDevices(devices);
  return list.map(device => traceDeviceOf(device, names.get(String(device.device_id)) ?? ''));
};

const fetchTraceDevices = async ({
  slug,
  cachedDeviceList,
}: ReturnType<typeof VAAddTracetActions._getAddTraceList>) => {
  const ids = cachedDeviceList.filter(vaSensorListFilterer).map(({ id }) => id);
  const answers = await Promise.all(
    chunkArray(ids, devicesPerRequest).map(chunk => getRawDeviceDatapoints(slug, chunk)),
  );
  return traceDevicesOf(
    answers.flatMap(({ datapoints }) => datapoints),
    cachedDeviceList,
  );
};

export const { watch: watchVAAddTraceListSaga } = question({
  asks: VAAddTracetActions._getAddTraceList,
  answers: VAAddTracetActions._getAddTraceListReady,
  fails: VAAddTracetActions._getAddTraceListFailure,
  forgets: VAAddTracetActions._resetAddTraceList,
  send: fetchTraceDevices,
  tells: reasonOf,
});
