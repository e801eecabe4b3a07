import { httpGet, toast } from '@/core/http';
import { question } from '@/core/sagas/cloud';
import { madeBy } from '@/core/sagas/operation';
import { call, put } from 'typed-redux-saga';
import { datapointActions as Actions } from './actions';
import type { DatapointTopics } from './types';

/** Without topics a sensor still has its stored readings, so a failure stays quiet. */
export const topics = question({
  asks: Actions.fetchAllTopics,
  answers: Actions.fetchTopicSuccess,
  fails: madeBy(Actions.fetchTopicFailure, () => Actions.fetchTopicFailure()),
  forgets: Actions.resetDatapoints,
  send: async ({ payload: { slug, deviceId, dpids } }) => {
    const query = { dpids: dpids.join(',') };
    return { topics: await httpGet<DatapointTopics>(`orgs/${slug}/devices/${deviceId}/mqtt-stream`, query) };
  },
});

export function* closeTopicSaga({ payload }: ReturnType<typeof Actions.closeTopic>) {
  const { slug, device_id, dp_id } = payload;
  yield* call(httpGet, `orgs/${slug}/devices/${device_id}/datapoints/${dp_id}/close-topics`);
}

export function* closeTopicFailed() {
  yield* put(toast({ title: 'Error', message: 'Failed to close subscription', kind: 'error' }));
}
