// A live reading has no history: its trendline is one point, the energy that the phone computed from it.
import type { Task } from 'redux-saga';
import { actionChannel, cancel, delay, fork, put, take } from 'typed-redux-saga';
import { safeSaga } from '@/core/sagas/safeSaga';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { getVASeriesColor } from '@/core/signal/seriesColours';
import type { VATrendlineSeries } from '../chartTypes';
import { ipsYAxisUnit } from '../constants';
import { VAMasterControllerActions } from '../controller/actions';
import { readSettingsChange } from '../controller/applyWatcher';
import { handleErrorAndWarning } from '../controller/errorPresenter';
import {
  liveModeDeviceId,
  liveModeTrendlineNBDpid,
  liveModeTrendlineNBDpidKey,
  liveModeTVEEventID,
  type LiveModeTVEData,
} from '../liveMode';
import type { VAGroupedNarrowband } from '../types';

const Actions = VAMasterControllerActions;

const seriesOf = (tvePeakAmp: number, firstPacketStartTS: number): VATrendlineSeries => ({
  nbDPID: liveModeTrendlineNBDpid,
  eventIDs: [liveModeTVEEventID],
  deviceID: liveModeDeviceId,
  name: 'TVE',
  nbDpidKey: liveModeTrendlineNBDpidKey,
  index: 0,
  color: getVASeriesColor('tve', 1),
  speedHzList: [null],
  data: [[firstPacketStartTS / 1000, tvePeakAmp]],
  chartCustomizationType: 'va',
});

const narrowbandOf = (
  { fMin, fMax }: LiveModeTVEData,
  peak_amplitude: number,
  frequency_at_peak_amp: number,
): VAGroupedNarrowband => ({
  name: 'TVE',
  fmin: fMin,
  fmax: fMax,
  nb_type: 'tve',
  peak_amplitude,
  frequency_at_peak_amp,
  deviceNBDataMap: {},
  isSelected: true,
});

function* handleLatestVAUnprovLiveModeTrendlineSettingsApplyAction(
  energy: LiveModeTVEData,
  firstPacketStartTS: number,
) {
  yield* put(Actions.vaSettingApplied(['selectedEvent']));
  yield* put(Actions.trendlineChartDataLoading());
  yield* delay(500);
  const { tvePeakAmp, tveFreqAtPeakAmp } = energy;
  if (tvePeakAmp == null || tveFreqAtPeakAmp == null) {
    VTBugsnag.notify(
      `Unable to proceed to handle Live mode trendline settings invalid tvePeakAmp or tveFreqAtPeakAmp | tvePeakAmp = ${tvePeakAmp} ${tveFreqAtPeakAmp}`,
    );
    yield* handleErrorAndWarning({
      title: 'TVE calculation error',
      message: 'Failed to calculate TVE value',
      errorType: 'trendline',
      displayType: 'chart_only',
    });
    return;
  }
  yield* put(Actions.trendlineChartDataReady([seriesOf(tvePeakAmp, firstPacketStartTS)], ipsYAxisUnit));
  yield* put(Actions.modifyVASetting('selectedNarrowband', narrowbandOf(energy, tvePeakAmp, tveFreqAtPeakAmp)));
  yield* put(Actions.modifyVASetting('yAxisUnit', ipsYAxisUnit));
  yield* put(Actions.applyVASettings());
}

type Taken = ReturnType<typeof Actions.applyVASettings> | ReturnType<typeof Actions.setLiveModeData>;

export function* watchLatestVALiveUnprovTrendlineSettingsAction() {
  const actions = yield* actionChannel<Taken>([Actions.applyVASettings.type, Actions.setLiveModeData.type]);
  let energy: LiveModeTVEData | null = null;
  let startTS: number | null = null;
  let running: Task | undefined;
  while (true) {
    const action = yield* take(actions);
    if (action.type === Actions.setLiveModeData.type) {
      energy = action.liveModeTVEData;
      startTS = action.firstPacketStartTS;
      continue;
    }
    const { changedKeys, qSettings } = yield* readSettingsChange();
    const isOtherEvent = changedKeys.includes('selectedEvent');
    // Skip what doesn't change this trendline: the live point is drawn already, and no setting but the event concerns
    // it.
    if (isOtherEvent ? qSettings.selectedEvent.eventID === liveModeTVEEventID : changedKeys.length > 0) continue;
    if (running) yield* cancel(running);
    if (energy && startTS) {
      running = yield* fork(safeSaga(handleLatestVAUnprovLiveModeTrendlineSettingsApplyAction), energy, startTS);
    }
  }
}
