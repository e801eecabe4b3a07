// How the chart of a datapoint is drawn.
import { due, id, recordOf } from '@/core/api/shape';
import { httpGet, httpPost } from '@/core/api/verbs';
import { change, question } from '@/core/sagas/cloud';
import { type ActionOf, madeBy } from '@/core/sagas/operation';
import { datapointActions as Actions } from './actions';

interface ChartConfig {
  dpid: number;
  config: unknown;
}

interface OneDatapoint {
  slug: string;
  device_id: number | string;
  dpid: number;
}

const pathOf = ({ slug, device_id, dpid }: OneDatapoint) =>
  `orgs/${slug}/devices/${device_id}/datapoints/${dpid}/graph_config`;

export const chartConfig = question({
  asks: Actions.fetchChartConfig,
  answers: Actions.chartConfigSuccess,
  fails: madeBy(
    Actions.chartConfigFailure,
    (_told: string, { payload: { dpid } }: ActionOf<typeof Actions.fetchChartConfig>) =>
      Actions.chartConfigFailure({ dpid, config: { chartType: 'LINE_CHART' } }),
  ),
  about: ({ payload }) => payload.dpid,
  send: async ({ payload }) => recordOf<ChartConfig>(await httpGet(pathOf(payload)), { dpid: due(id, payload.dpid) }),
  spinner: ({ payload }) => `GET_VIEW_CONFIG_${payload.dpid}`,
});

export const chartConfigSaving = change({
  asks: Actions.setChartConfig,
  answers: Actions.setChartConfigSuccess,
  fails: madeBy(
    Actions.setChartConfigFailure,
    (_told: string, { payload: { dpid } }: ActionOf<typeof Actions.setChartConfig>) =>
      Actions.setChartConfigFailure({ dpid }),
  ),
  send: async ({ payload }) => {
    const answer = await httpPost(pathOf(payload), { config: payload.config });
    return recordOf<ChartConfig>(answer, { dpid: due(id, payload.dpid) });
  },
  spinner: ({ payload }) => `SET_VIEW_CONFIG_${payload.dpid}`,
});
