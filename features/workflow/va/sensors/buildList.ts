// The sensors that an organisation can analyse, from its devices and their datapoints.
import { call, put, takeLatest } from 'typed-redux-saga';
import { safeSaga } from '@/core/sagas/safeSaga';
import { untilAnswered } from '@/core/sagas/inquiry';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { DeviceRecord } from '@/core/records/device';
import type { DeviceDatapoints } from '@/features/device/records/public';
import { askForDatapointList, VADatapointListMultiDeviceActions } from '../requests/datapointListMultiDevice';
import type { VASensorDpid, VASensorListDevice, VASensorListEntry } from '../types';
import { VASensorListActions } from './actions';
import { vaSensorListFilterer } from './sensorRules';

/** An axis of an accelerometer is one sensor, at however many rates it measures. */
export const sensorsOfDevice = (
  { device_id, datapoints }: DeviceDatapoints,
  deviceName: string,
): VASensorListEntry[] => {
  // Sensors keep the order in which their first datapoint appears.
  const sensors: VASensorListEntry[] = [];
  const axes = new Map<string, VASensorDpid[]>();
  for (const { dpid, dp_name, sensor_type, odr } of datapoints) {
    const datapoint = { id: dpid, name: dp_name, odr };
    const isAxis = sensor_type === 'sns_accelerometer';
    // Cuts an axis name at its first space: "X 100" and "X 400" both become "X", giving one sensor
    // with two entries in `dpids`. Other sensor types keep their full name and are never merged,
    // even when two names are equal.
    const name = isAxis ? dp_name.replace(/ .*$/s, '') : dp_name;
    const known = isAxis ? axes.get(name) : undefined;
    if (known) {
      known.push(datapoint);
      continue;
    }
    // The map and the sensor entry share this array, so a later `push` through the map also
    // reaches the entry. A copy in either place would lose the further rates.
    const dpids = [datapoint];
    if (isAxis) axes.set(name, dpids);
    sensors.push({ deviceID: device_id, deviceName, name, dpids, isSelected: false });
  }
  return sensors;
};

/**
 * Ids become text on both sides of the lookup, so 7 and "7" find the same device.
 */
export const namesOfDevices = (devices: readonly DeviceRecord[]): ReadonlyMap<string, string> =>
  new Map(devices.map(({ id, name }) => [String(id), name]));

const sensorListOf = (answer: readonly DeviceDatapoints[], devices: readonly DeviceRecord[]): VASensorListDevice[] => {
  const names = namesOfDevices(devices);
  return answer.map(device => {
    // A device in the answer that the cache doesn't know stays in the list with an empty name.
    const deviceName = names.get(String(device.device_id)) ?? '';
    return { deviceID: device.device_id, deviceName, sensorList: sensorsOfDevice(device, deviceName) };
  });
};

type Request = ReturnType<typeof VASensorListActions._getSelectSensorList>;

function* vaSensorListSaga({ slug, cachedDeviceList }: Request) {
  // With no suitable device the list is ready at once and empty, which the user sees as a result
  // and not as an error, and no request is sent.
  const ids = cachedDeviceList.filter(vaSensorListFilterer).map(({ id }) => id);
  if (ids.length === 0) {
    yield* put(VASensorListActions._getSelectSensorListReady([]));
    return;
  }
  const request = VADatapointListMultiDeviceActions.getDatapointListMultiDevice(slug, ids);
  // An answer without `data` ends in the failure action, without a text.
  const { data } = yield* call(askForDatapointList, request);
  yield* put(
    data
      ? VASensorListActions._getSelectSensorListReady(sensorListOf(data.datapoints, cachedDeviceList))
      : VASensorListActions._getSelectSensorListFailure(),
  );
}

const options = {
  outdatedBy: [VASensorListActions._resetSelectSensorList.type],
  // A thrown error is logged and also ends in the failure action, so the request doesn't stay
  // unanswered.
  *onError(error: unknown) {
    VTBugsnag.notify('Error in parsing VA sensor list:', error);
    yield* put(VASensorListActions._getSelectSensorListFailure('Error in parsing sensor list for VA'));
  },
};

/**
 * A newer request cancels the one still running, so a late answer for earlier devices can't
 * overwrite the newer list.
 */
export function* watchVASensorListSaga() {
  yield* takeLatest(
    VASensorListActions._getSelectSensorList.type,
    safeSaga(untilAnswered<[Request]>(vaSensorListSaga), options),
  );
}
