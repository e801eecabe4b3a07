// Announcements about a sensor's data that no slice keeps.
import { action } from '@/core/sagas/operation';

/**
 * Prefix of each type below: `getTopic`, for instance, becomes
 * `FEATURES/DEVICE/DEVICE_DATA/GET_TOPIC_PROGRESS`. Changing it renames them all at once.
 */
const base = 'FEATURES/DEVICE/DEVICE_DATA';

/**
 * Puts its one argument under `payload` as `unknown`. Failures use it too, so their error is also
 * found in `payload` and receivers must narrow it.
 */
const carried = (payload: unknown) => ({ payload });

/**
 * The success message has `dpid` beside the payload, so a receiver can tell which datapoint the
 * data is about.
 */
export const deviceDataActions = {
  fetchDeviceData: action(`${base}/FETCH_DEVICE_DATA_PROGRESS`, carried),
  fetchDeviceDataSuccess: action(`${base}/FETCH_DEVICE_DATA_SUCCESS`, (payload: unknown, dpid: number) => ({
    payload,
    dpid,
  })),
  fetchDeviceDataFailure: action(`${base}/FETCH_DEVICE_DATA_FAILURE`, carried),
};

/**
 * Taken from the creators, here and in the two lists below, so each type string is written just
 * once.
 */
export const DEVICE_DATA_ACTIONS = {
  FETCH_DEVICE_DATA_PROGRESS: deviceDataActions.fetchDeviceData.type,
  FETCH_DEVICE_DATA_SUCCESS: deviceDataActions.fetchDeviceDataSuccess.type,
  FETCH_DEVICE_DATA_FAILURE: deviceDataActions.fetchDeviceDataFailure.type,
} as const;

export const sensorListActions = {
  fetchDataPoints: action(`${base}/FETCH_DATA_POINTS_PROGRESS`, carried),
  fetchDataPointsSuccess: action(`${base}/FETCH_DATA_POINTS_SUCCESS`, carried),
  fetchDataPointsFailure: action(`${base}/FETCH_DATA_POINTS_FAILURE`, carried),
};

export const SENSOR_LIST_ACTIONS = {
  FETCH_DATA_POINTS_PROGRESS: sensorListActions.fetchDataPoints.type,
  FETCH_DATA_POINTS_SUCCESS: sensorListActions.fetchDataPointsSuccess.type,
  FETCH_DATA_POINTS_FAILURE: sensorListActions.fetchDataPointsFailure.type,
} as const;

/**
 * `closeTopic` has no function to prepare its content, unlike the other three.
 */
export const topicActions = {
  getTopic: action(`${base}/GET_TOPIC_PROGRESS`, carried),
  getTopicSuccess: action(`${base}/GET_TOPIC_SUCCESS`, carried),
  getTopicFailure: action(`${base}/GET_TOPIC_FAILURE`, carried),
  closeTopic: action(`${base}/CLOSE_TOPIC`),
};

export const TOPIC_ACTIONS = {
  GET_TOPIC_PROGRESS: topicActions.getTopic.type,
  GET_TOPIC_SUCCESS: topicActions.getTopicSuccess.type,
  GET_TOPIC_FAILURE: topicActions.getTopicFailure.type,
  CLOSE_TOPIC: topicActions.closeTopic.type,
} as const;
