// Readings of one datapoint, and values that are sent to the sensor.
import { call, put } from 'typed-redux-saga';
import { httpGet, httpPost, toast } from '@/core/http';
import { describeError } from '@/core/logging/describeError';
import { underProgress } from '@/core/sagas/underProgress';
import { datapointActions as Actions } from './actions';

type PeriodRequest = ReturnType<typeof Actions.fetchDataProgress>;
type ValueRequest = ReturnType<typeof Actions.setData>;

const getPeriod = ({ slug, deviceId, dpid, startDate, endDate }: PeriodRequest['payload']) =>
  httpGet<{ data: unknown }>(`orgs/${slug}/devices/${deviceId}/datapoints/${dpid}/historical_data`, {
    start: startDate.getTime(),
    end: endDate.getTime(),
  });

const sendValue = ({ slug, deviceId, dpid, value }: ValueRequest['payload']) =>
  httpPost<{ data: unknown }>(`orgs/${slug}/devices/${deviceId}/actions`, {
    request_type: 'c2d_set_sensor_value',
    payload: { dpid, value: value.value },
  });

function* fetchPeriod({ payload }: PeriodRequest) {
  const { dpid } = payload;
  try {
    const { data } = yield* call(getPeriod, payload);
    yield* put(Actions.fetchDataSuccess({ dpid, data }));
  } catch (error) {
    console.warn('Readings of a datapoint not loaded:', describeError(error));
    yield* put(Actions.fetchDataFailure({ dpid }));
  }
}

function* setValue({ payload }: ValueRequest) {
  try {
    const { data } = yield* call(sendValue, payload);
    yield* put(toast({ title: 'Success', message: 'Value sent to device successfully', kind: 'success' }));
    yield* put(Actions.setDataSuccess({ dpid: payload.dpid, data }));
  } catch (error) {
    console.warn('Value not sent:', describeError(error));
    yield* put(toast({ title: 'Error', message: 'Failed to send data to device', kind: 'error' }));
    yield* put(Actions.setDataFailure({}));
  }
}

export function* getDataSaga(request: PeriodRequest) {
  yield* underProgress(`GET_DATA_${request.payload.dpid}`, fetchPeriod(request));
}

export function* setDataSaga(request: ValueRequest) {
  yield* underProgress(`SET_DATA_${request.payload.dpid}`, setValue(request));
}
