import { call, put } from 'typed-redux-saga';
import { httpGet, toast } from '@/core/http';
import { describeError } from '@/core/logging/describeError';
import { datapointActions as Actions } from './actions';
import type { DatapointTopics } from './types';

const getTopics = ({ slug, deviceId, dpids }: ReturnType<typeof Actions.fetchAllTopics>['payload']) =>
  httpGet<DatapointTopics>(`orgs/${slug}/devices/${deviceId}/mqtt-stream`, { dpids: dpids.join(',') });

/** Without topics a sensor still has its stored readings, so a failure stays quiet. */
export function* getAllTopicsSaga({ payload }: ReturnType<typeof Actions.fetchAllTopics>) {
  try {
    yield* put(Actions.fetchTopicSuccess({ topics: yield* call(getTopics, payload) }));
  } catch (error) {
    console.warn('No topics for live values:', describeError(error));
    yield* put(Actions.fetchTopicFailure());
  }
}

export function* closeTopicSaga({ payload }: ReturnType<typeof Actions.closeTopic>) {
  const { slug, device_id, dp_id } = payload;
  yield* call(httpGet, `orgs/${slug}/devices/${device_id}/datapoints/${dp_id}/close-topics`);
}

export function* closeTopicFailed() {
  yield* put(toast({ title: 'Error', message: 'Failed to close subscription', kind: 'error' }));
}
