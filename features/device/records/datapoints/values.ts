// Readings of one datapoint, and values that are sent to the sensor.
import { recordOf } from '@/core/api/shape';
import { httpGet, httpPost } from '@/core/api/verbs';
import { change, question } from '@/core/sagas/cloud';
import { type ActionOf, madeBy } from '@/core/sagas/operation';
import { datapointActions as Actions } from './actions';

const dataOf = (answer: unknown) => recordOf<{ data?: unknown }>(answer, {}).data;

export const period = question({
  asks: Actions.fetchDataProgress,
  answers: Actions.fetchDataSuccess,
  fails: madeBy(
    Actions.fetchDataFailure,
    (_told: string, { payload: { dpid } }: ActionOf<typeof Actions.fetchDataProgress>) =>
      Actions.fetchDataFailure({ dpid }),
  ),
  forgets: Actions.resetData,
  about: ({ payload }) => payload.dpid,
  send: async ({ payload: { slug, deviceId, dpid, startDate, endDate } }) => {
    const path = `orgs/${slug}/devices/${deviceId}/datapoints/${dpid}/historical_data`;
    return { dpid, data: dataOf(await httpGet(path, { start: startDate.getTime(), end: endDate.getTime() })) };
  },
  spinner: ({ payload }) => `GET_DATA_${payload.dpid}`,
});

export const valueSending = change({
  asks: Actions.setData,
  answers: Actions.setDataSuccess,
  fails: madeBy(Actions.setDataFailure, () => Actions.setDataFailure({})),
  send: async ({ payload: { slug, deviceId, dpid, value } }) => {
    const order = { request_type: 'c2d_set_sensor_value', payload: { dpid, value: value.value } };
    return { dpid, data: dataOf(await httpPost(`orgs/${slug}/devices/${deviceId}/actions`, order)) };
  },
  spinner: ({ payload }) => `SET_DATA_${payload.dpid}`,
  done: () => 'Value sent to device successfully',
  tells: () => 'Failed to send data to device',
});
