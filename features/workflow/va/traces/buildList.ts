// The datapoints that can be drawn over the trendline: all except vibrations.
import { all, call, put, takeLatest } from 'typed-redux-saga';
import { safeSaga } from '@/core/http';
import type { DeviceRecord } from '@/core/records/device';
import { formattedErrorMessage } from '@/core/utils/errors';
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

function* vaAddTraceListSaga({ slug, cachedDeviceList }: ReturnType<typeof VAAddTracetActions._getAddTraceList>) {
  const ids = cachedDeviceList.filter(vaSensorListFilterer).map(({ id }) => id);
  if (ids.length === 0) {
    yield* put(VAAddTracetActions._getAddTraceListReady([]));
    return;
  }
  const chunks = chunkArray(ids, devicesPerRequest);
  const answers = yield* all(chunks.map(chunk => call(getRawDeviceDatapoints, slug, chunk)));
  const datapoints = answers.flatMap(answer => answer.datapoints);
  yield* put(VAAddTracetActions._getAddTraceListReady(traceDevicesOf(datapoints, cachedDeviceList)));
}

const options = {
  outdatedBy: [VAAddTracetActions._resetAddTraceList.type],
  progressId: VAAddTracetActions._getAddTraceList.type,
  showAPIErrorToast: true,
  *onError(error: unknown) {
    const text = formattedErrorMessage(error instanceof Error ? error.message : '', 'unknown error', 'fetching traces');
    yield* put(VAAddTracetActions._getAddTraceListFailure(text));
  },
};

export function* watchVAAddTraceListSaga() {
  yield* takeLatest(VAAddTracetActions._getAddTraceList.type, safeSaga(vaAddTraceListSaga, options));
}
