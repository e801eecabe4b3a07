// Draws the histories of picked datapoints, such as temperatures, over the trendline.
import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { DeviceHistoricalDataFetchActions } from '@/features/device/records/public';
import type { VATraceSeries } from '../chartTypes';
import { VAMasterControllerActions } from '../controller/actions';
import { type SettingsChange, watchApplies } from '../controller/applyWatcher';
import { handleErrorAndWarning } from '../controller/errorPresenter';
import { answerOf } from '../requests/answering';
import type { VASettingKey, VASettings } from '../types';
import { getUniqueDeviceIDTraceMap, type TraceTarget, transformTraceDataToChartData } from './series';

const { fetchHistoricalData, fetchHistoricalDataFailure, fetchHistoricalDataSuccess } =
  DeviceHistoricalDataFetchActions;
const { traceDataLoading, traceDataUpdated, vaSettingApplied } = VAMasterControllerActions;

const keys: readonly VASettingKey[] = ['selectedTraces', 'dateTimeRange'];

function* handleFetchTraceData(
  slug: string,
  deviceId: string,
  targets: readonly TraceTarget[],
  { startTS, endTS }: VASettings['dateTimeRange'],
) {
  const request = fetchHistoricalData({ slug, deviceId, dpids: targets.map(({ dpid }) => dpid), startTS, endTS });
  yield* put(request);
  // Other screens ask for histories too.
  return yield* answerOf(
    [fetchHistoricalDataSuccess, fetchHistoricalDataFailure],
    answer => answer.request === request.payload,
  );
}

interface Outcome {
  series: VATraceSeries[];
  failures: string[];
  deviceCount: number;
}

function* fetchTraces(slug: string, { selectedTraces, dateTimeRange }: VASettings): SagaGenerator<Outcome> {
  const devices = Object.entries(getUniqueDeviceIDTraceMap(selectedTraces));
  const outcome: Outcome = { series: [], failures: [], deviceCount: devices.length };
  for (const [deviceID, targets] of devices) {
    const answer = yield* call(handleFetchTraceData, slug, deviceID, targets, dateTimeRange);
    if (answer.type === fetchHistoricalDataFailure.type) outcome.failures.push(answer.error);
    else {
      const { length } = outcome.series;
      outcome.series.push(...transformTraceDataToChartData(deviceID, answer.payload, targets, length));
    }
  }
  return outcome;
}

function* tellWhatIsMissing({ series, failures, deviceCount }: Outcome) {
  const hasNoData = deviceCount > 0 && series.every(({ data }) => data.length === 0);
  if (!hasNoData && failures.length === 0) return;
  yield* handleErrorAndWarning({
    title: hasNoData ? 'Warning' : 'Trace data fetching failed',
    message: hasNoData ? 'No trace data to display' : (failures.at(-1) ?? ''),
    errorType: 'non_blocking',
    displayType: 'toast',
    toastType: deviceCount > 0 && failures.length === deviceCount ? 'error' : 'info',
  });
}

function* handleLatestMiscSettingsApplyAction(slug: string, { changedKeys, qSettings }: SettingsChange) {
  yield* put(vaSettingApplied(keys));
  if (!changedKeys.includes('selectedTraces') && qSettings.selectedTraces.length === 0) return;
  yield* put(traceDataLoading());
  const outcome = yield* call(fetchTraces, slug, qSettings);
  yield* call(tellWhatIsMissing, outcome);
  yield* put(traceDataUpdated(outcome.series));
}

export function* watchLatestVAMiscSettingsAction(slug: string) {
  yield* watchApplies({
    name: 'VA traces',
    keys,
    handler: change => handleLatestMiscSettingsApplyAction(slug, change),
  });
}
