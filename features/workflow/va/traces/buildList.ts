// The datapoints that can be drawn over the trendline: all that are no vibrations.
import { put, takeLatest } from 'typed-redux-saga';
import { safeSaga } from '@/core/http';
import type { DeviceRecord } from '@/core/records/device';
import { formattedErrorMessage } from '@/core/utils/errors';
import { type DeviceDatapoints, RawDatapointsActions } from '@/features/device/records/public';
import { answerOf } from '../requests/answering';
import { namesOfDevices } from '../sensors/buildList';
import { vaSensorListFilterer } from '../sensors/sensorRules';
import type { VASensorListDevice, VATraceEntry } from '../types';
import { VAAddTracetActions } from './actions';

const { fetchRawDatapoints, fetchRawDatapointsError, fetchRawDatapointsSuccess } = RawDatapointsActions;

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
  const request = fetchRawDatapoints(slug, ids);
  yield* put(request);
  // An open dashboard may ask for the datapoints of its own sensors.
  const answer = yield* answerOf(
    [fetchRawDatapointsSuccess, fetchRawDatapointsError],
    answered => answered.request === request.payload,
  );
  if (answer.type === fetchRawDatapointsError.type) {
    yield* put(VAAddTracetActions._getAddTraceListFailure(answer.payload.error));
  } else {
    const devices = traceDevicesOf(answer.payload.datapointsList, cachedDeviceList);
    yield* put(VAAddTracetActions._getAddTraceListReady(devices));
  }
}

const options = {
  outdatedBy: [VAAddTracetActions._resetAddTraceList.type],
  progressId: VAAddTracetActions._getAddTraceList.type,
  *onError(error: unknown) {
    const text = formattedErrorMessage(error instanceof Error ? error.message : '', 'unknown error', 'fetching traces');
    yield* put(VAAddTracetActions._getAddTraceListFailure(text));
  },
};

export function* watchVAAddTraceListSaga() {
  yield* takeLatest(VAAddTracetActions._getAddTraceList.type, safeSaga(vaAddTraceListSaga, options));
}
