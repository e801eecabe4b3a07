// Starts and ends analyses: each source has the watchers of its own charts.
import type { Task } from 'redux-saga';
import { actionChannel, call, cancel, fork, put, take } from 'typed-redux-saga';
import { safeSaga } from '@/core/sagas/safeSaga';
import { toast } from '@/core/feedback/toasts';
import { selectState } from '@/core/store';
import { watchLatestVAApplyEventDataSettingsAction } from '../eventData/cloudWatcher';
import { watchLatestVALiveUnprovEventDataSettingsAction } from '../eventData/liveWatcher';
import { VANarrowbandListActions } from '../narrowbands/actions';
import { getVAMasterControllerState } from '../selectors';
import { watchLatestTAObitPlotGlobalSettingsAction } from '../orbit/globalWatcher';
import { watchLatestTAOrbitPlotSettingsAction } from '../orbit/orbitWatcher';
import { VASensorListActions } from '../sensors/actions';
import { watchLatestVAApplySettingsAction } from '../settings/globalWatcher';
import { watchVAModifySettingsAction } from '../settings/modifyWatcher';
import { VAAddTracetActions } from '../traces/actions';
import { watchLatestVAMiscSettingsAction } from '../traces/traceWatcher';
import { watchLatestVALiveUnprovTrendlineSettingsAction } from '../trendline/liveWatcher';
import { watchLatestVAApplyTrendlineSettingsAction } from '../trendline/trendlineWatcher';
import { VASource } from '../vaSource';
import { watchTAWaterfallModifySettingsAction } from '../waterfall/modifyWatcher';
import { watchLatestTAWaterfallSettingsAction } from '../waterfall/waterfallWatcher';
import { startVAMasterController, VAMasterControllerActions } from './actions';
import { isAnyChartLoading } from './reducer';
import { applyInitialDateRange, applyStoredVASettings } from './startSettings';

type Watcher = (slug: string, vaSource: VASource) => Generator<unknown, unknown>;

// The order matters: of several watchers that one apply concerns, the first one's handler starts first.
const cloudWatchers: readonly Watcher[] = [
  watchLatestVAApplySettingsAction,
  watchLatestVAApplyTrendlineSettingsAction,
  watchLatestVAApplyEventDataSettingsAction,
  watchLatestVAMiscSettingsAction,
];
const liveWatchers: readonly Watcher[] = [
  watchLatestVALiveUnprovTrendlineSettingsAction,
  watchLatestVALiveUnprovEventDataSettingsAction,
];

const watchersOf: Readonly<Record<VASource, readonly Watcher[]>> = {
  [VASource.CLOUD_ONLY]: cloudWatchers,
  [VASource.LIVE_PROVISIONED_KORVI_ONLINE_MODE]: cloudWatchers,
  [VASource.LIVE_PROVISIONED_KORVI_OFFLINE_MODE]: liveWatchers,
  [VASource.LIVE_UNPROVISIONED_KORVI]: liveWatchers,
  [VASource.LIVE_KORVI_SLUG_NOT_FOUND]: liveWatchers,
  [VASource.LIVE_KORVI_USER_LOGGED_OUT]: liveWatchers,
  // Test mode reads no vibration energy, so there is no trendline.
  [VASource.LIVE_KORVI_TEST_MODE]: [watchLatestVALiveUnprovEventDataSettingsAction],
  [VASource.ORBIT_PLOT]: [
    watchLatestTAObitPlotGlobalSettingsAction,
    watchLatestVAApplyTrendlineSettingsAction,
    watchLatestTAOrbitPlotSettingsAction,
  ],
  [VASource.WATERFALL_CHART]: [watchLatestTAWaterfallSettingsAction, watchTAWaterfallModifySettingsAction],
};

const onError = function* watcherFailed() {
  yield* put(toast({ title: 'Error', message: 'Unknown error occurred, please try again.', kind: 'error' }));
};

type Start = ReturnType<typeof startVAMasterController>;

function* requestLists({ vaSource, slug, cachedDeviceList }: Start) {
  // Live readings come without a list of devices: there is nothing to choose from.
  if (!slug || !cachedDeviceList) return;
  yield* put(VASensorListActions._getSelectSensorList(slug, cachedDeviceList));
  if (watchersOf[vaSource] === cloudWatchers) yield* put(VAAddTracetActions._getAddTraceList(slug, cachedDeviceList));
}

function* startAnalysis(start: Start) {
  const { vaSource, slug = '' } = start;
  yield* call(applyStoredVASettings, vaSource);
  yield* call(applyInitialDateRange, vaSource);
  yield* call(requestLists, start);
  return [...watchersOf[vaSource], watchVAModifySettingsAction].map(watcher =>
    safeSaga(watcher, { onError }, slug, vaSource),
  );
}

function* resetLists() {
  yield* put(VASensorListActions._resetSelectSensorList());
  yield* put(VANarrowbandListActions.resetVANarrowbandList());
  yield* put(VAAddTracetActions._resetAddTraceList());
}

export function* watchVAMasterControllerSaga() {
  const { applyVASettings, resetVAMasterController, resetTotalVAMasterController, vaMasterControllerInitDone } =
    VAMasterControllerActions;
  const startsAndResets = yield* actionChannel<Start | ReturnType<typeof resetVAMasterController>>([
    startVAMasterController.type,
    resetVAMasterController.type,
    resetTotalVAMasterController.type,
  ]);
  let running: Task[] = [];
  let slug: string | undefined;
  while (true) {
    const action = yield* take(startsAndResets);
    yield* cancel(running);
    running = [];
    const next = action.type === startVAMasterController.type ? action.slug : undefined;
    // Sensors that are ticked in one organisation don't exist in another.
    const isOther = slug !== undefined && slug !== next;
    slug = next;
    if (isOther || action.type !== startVAMasterController.type) yield* call(resetLists);
    if (action.type !== startVAMasterController.type) continue;
    for (const watcher of yield* call(startAnalysis, action)) running.push(yield* fork(watcher));
    yield* put(vaMasterControllerInitDone());
    if (yield* selectState(state => isAnyChartLoading(getVAMasterControllerState(state))))
      yield* put(applyVASettings());
  }
}
