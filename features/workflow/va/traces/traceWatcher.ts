// Draws the histories of picked datapoints, such as temperatures, over the trendline.
import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { failureText } from '@/core/utils/serverMessage';
import { isPassing } from '@/core/api/failures';
import { noteSilence } from '@/core/sagas/inquiry';
import { getHistoricalDataWithoutSampling } from '@/features/device/records/public';
import type { VATraceSeries } from '../chartTypes';
import { VAMasterControllerActions } from '../controller/actions';
import { type SettingsChange, watchApplies } from '../controller/applyWatcher';
import { handleErrorAndWarning, showLoading } from '../controller/errorPresenter';
import type { VASettingKey, VASettings } from '../types';
import { getUniqueDeviceIDTraceMap, transformTraceDataToChartData } from './series';

const { traceDataLoading, traceDataUpdated, vaSettingApplied } = VAMasterControllerActions;

const keys: readonly VASettingKey[] = ['selectedTraces', 'dateTimeRange'];

interface Outcome {
  series: VATraceSeries[];
  failures: string[];
  deviceCount: number;
}

function* fetchTraces(slug: string, { selectedTraces, dateTimeRange }: VASettings): SagaGenerator<Outcome> {
  const devices = Object.entries(getUniqueDeviceIDTraceMap(selectedTraces));
  const outcome: Outcome = { series: [], failures: [], deviceCount: devices.length };
  for (const [deviceId, targets] of devices) {
    const dpids = targets.map(({ dpid }) => dpid);
    try {
      const history = yield* call(getHistoricalDataWithoutSampling, { slug, deviceId, dpids, ...dateTimeRange });
      const { length } = outcome.series;
      outcome.series.push(...transformTraceDataToChartData(deviceId, history, targets, length));
    } catch (error) {
      if (isPassing(error)) yield* noteSilence();
      outcome.failures.push(failureText(error, 'fetching historical device data'));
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
  yield* showLoading(traceDataLoading());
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
