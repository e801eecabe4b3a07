import { table, text } from '@/core/api/shape';
import { httpGet } from '@/core/api/verbs';
import { change, question } from '@/core/sagas/cloud';
import { madeBy } from '@/core/sagas/operation';
import { datapointActions as Actions } from './actions';
import type { DatapointTopics } from './types';

const topicsIn = table(text);

/** Without topics a sensor still has its stored readings, so a failure stays quiet. */
export const topics = question({
  asks: Actions.fetchAllTopics,
  answers: Actions.fetchTopicSuccess,
  fails: madeBy(Actions.fetchTopicFailure, () => Actions.fetchTopicFailure()),
  forgets: Actions.resetDatapoints,
  send: async ({ payload: { slug, deviceId, dpids } }) => {
    const answer = await httpGet(`orgs/${slug}/devices/${deviceId}/mqtt-stream`, { dpids: dpids.join(',') });
    return { topics: (topicsIn(answer) ?? {}) as DatapointTopics };
  },
});

export const topicClosing = change({
  asks: Actions.closeTopic,
  send: ({ payload: { slug, device_id, dp_id } }) =>
    httpGet(`orgs/${slug}/devices/${device_id}/datapoints/${dp_id}/close-topics`),
  tells: () => 'Failed to close subscription',
});
