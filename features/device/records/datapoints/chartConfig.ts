import { call, put } from 'typed-redux-saga';
import { httpGet, httpPost } from '@/core/http';
import { describeError } from '@/core/logging/describeError';
import { underProgress } from '@/core/sagas/underProgress';
import { datapointActions as Actions } from './actions';

interface ChartConfig {
  dpid: number;
  config: unknown;
}

const lineChart = { chartType: 'LINE_CHART' };

const pathOf = ({ slug, device_id, dpid }: ReturnType<typeof Actions.fetchChartConfig>['payload']) =>
  `orgs/${slug}/devices/${device_id}/datapoints/${dpid}/graph_config`;

function* fetchConfig({ payload }: ReturnType<typeof Actions.fetchChartConfig>) {
  try {
    yield* put(Actions.chartConfigSuccess(yield* call(httpGet<ChartConfig>, pathOf(payload))));
  } catch (error) {
    console.warn('No chart configuration:', describeError(error));
    yield* put(Actions.chartConfigFailure({ dpid: payload.dpid, config: lineChart }));
  }
}

function* saveConfig({ payload }: ReturnType<typeof Actions.setChartConfig>) {
  const { dpid, config } = payload;
  try {
    yield* put(Actions.setChartConfigSuccess(yield* call(httpPost<ChartConfig>, pathOf(payload), { config })));
  } catch (error) {
    console.warn('Chart configuration not saved:', describeError(error));
    yield* put(Actions.setChartConfigFailure({ dpid }));
  }
}

export function* getChartConfigSaga(request: ReturnType<typeof Actions.fetchChartConfig>) {
  yield* underProgress(`GET_VIEW_CONFIG_${request.payload.dpid}`, fetchConfig(request));
}

export function* setChartConfigSaga(request: ReturnType<typeof Actions.setChartConfig>) {
  yield* underProgress(`SET_VIEW_CONFIG_${request.payload.dpid}`, saveConfig(request));
}
