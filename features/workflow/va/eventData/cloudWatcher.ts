// Draws the spectrum or the waveform of one event, for every device that recorded it.
import { all, call, delay, put, type SagaGenerator, takeLatest } from 'typed-redux-saga';
import { DomainType } from '@/core/config/enums';
import { isReload } from '@/core/reducer';
import { untilAnswered } from '@/core/sagas/inquiry';
import { safeSaga } from '@/core/sagas/safeSaga';
import { selectState } from '@/core/store';
import { VAMasterControllerActions } from '../controller/actions';
import { type SettingsChange, watchApplies } from '../controller/applyWatcher';
import { handleErrorAndWarning, showLoading } from '../controller/errorPresenter';
import { isOnlySpeedHzOrDeviceIDChanged } from '../controller/selectedEvent';
import { askForNarrowbandsAt } from '../narrowbands/fetchList';
import { VAChangeSpeedActions } from '../requests/changeSpeed';
import { askForDeviceEvents } from '../requests/deviceEvents';
import { getVAMasterControllerState, getVAQSettingsState } from '../selectors';
import { getUniqueDeviceIdEvents } from '../sensors/deviceEvents';
import { deviceEventsRequest } from '../settings/fetchDeviceEvents';
import { askInUnitOfUser } from '../settings/yAxisUnit';
import type { VADeviceEvent, VASettingKey, VASettings } from '../types';
import { type EventAnswer, fetchOfDevice } from './fetchOfDevice';
import { presentData, showEventDataChartError, showMissingODRs } from './presentData';

const {
  applyVASettings,
  eventBandsReady,
  eventChartDataLoading,
  eventChartDataReady,
  vaMasterControllerInitDone,
  vaSettingApplied,
} = VAMasterControllerActions;

const keys: readonly VASettingKey[] = ['selectedODR', 'selectedDomain', 'selectedEvent', 'yAxisUnit'];

/**
 * The devices that recorded the chosen event, with the settings that they were asked for. The list in the settings holds
 * the newest events of the window, to which the narrowbands belong.
 */
interface PointEvents {
  settings: VASettings;
  events: readonly VADeviceEvent[];
}

/** Outlives the watcher: an analysis that is started again goes on with the chart that it shows. */
let known: PointEvents | undefined;

const isOfSamePoint = ({ settings }: PointEvents, { selectedEvent, selectedSensors }: VASettings) =>
  settings.selectedEvent.eventID === selectedEvent.eventID &&
  settings.selectedEvent.nbDPID === selectedEvent.nbDPID &&
  settings.selectedSensors === selectedSensors;

/** Returns undefined after a failure, which the chart then shows. */
function* fetchEventsOfPoint(slug: string, settings: VASettings): SagaGenerator<PointEvents | undefined> {
  const { eventID, nbDPID } = settings.selectedEvent;
  const request = { ...deviceEventsRequest(settings), event_id: Number(eventID), nb_dpid: Number(nbDPID) };
  const { data, error } = yield* call(askForDeviceEvents, slug, request);
  if (!data) {
    yield* handleErrorAndWarning({
      title: 'Failed to fetch device events',
      message: error ?? '',
      errorType: 'event_data',
      displayType: 'toast',
      toastType: 'error',
    });
    return undefined;
  }
  if (data.events.length === 0) {
    yield* call(showEventDataChartError, settings);
    return undefined;
  }
  return { settings, events: getUniqueDeviceIdEvents(data) };
}

/** Only amplitudes over time come in the unit of the user. */
function* askForEvents(
  slug: string,
  settings: VASettings,
  events: readonly VADeviceEvent[],
): SagaGenerator<{ answer: readonly EventAnswer[]; yAxisUnit: string | null }> {
  const askAll = () => all(events.map(event => call(fetchOfDevice, slug, settings, event)));
  if (settings.selectedDomain === DomainType.TIME) return yield* call(askInUnitOfUser<EventAnswer[]>, slug, askAll);
  const answer = yield* askAll();
  return { answer, yAxisUnit: settings.yAxisUnit };
}

const readBands = untilAnswered(function* readBandsOfEvent(slug: string, { settings, events }: PointEvents) {
  const bands = yield* call(askForNarrowbandsAt, slug, events);
  if (bands.length > 0) yield* put(eventBandsReady(settings.selectedEvent.eventID, bands));
});

/** The spectrum doesn't wait for its marked bands. */
function* placeMarkedBands(slug: string) {
  const { qSettings, eventBands } = yield* selectState(getVAMasterControllerState);
  const isMarked = qSettings.selectedMarkNarrowbands.length > 0 && qSettings.selectedDomain !== DomainType.TIME;
  if (!isMarked || !known || !isOfSamePoint(known, qSettings)) return;
  if (eventBands.eventID !== qSettings.selectedEvent.eventID) yield* call(readBands, slug, known);
}

const signs: readonly string[] = [
  vaMasterControllerInitDone.type,
  applyVASettings.type,
  eventChartDataReady.type,
  VAChangeSpeedActions.vaChangeSpeedSuccess.type,
];

/**
 * Whatever may ask for other bands also ends the reading of the former ones. Another chart's second try doesn't: the
 * reading would begin anew, and tell the user of its failure again.
 */
const bandsMayDiffer = (action: { type: string }): boolean => signs.includes(action.type) && !isReload(action);

export function* watchLatestVAApplyEventDataSettingsAction(slug: string) {
  function* handleLatestVAEventDataSettingsApplyAction({ changedKeys, qSettings }: SettingsChange) {
    yield* put(vaSettingApplied(keys));
    if (!qSettings.selectedEvent.nbDPID) {
      console.info('Selected Event NBDPID is still null, skipping event data fetch for now!');
      return;
    }
    if (qSettings.selectedODR === null) {
      // A rate is always chosen if the sensors have any. So there is none, and the chart must not go on loading.
      yield* call(showMissingODRs);
      return;
    }
    yield* showLoading(eventChartDataLoading());
    if (changedKeys.includes('selectedEvent') || !known || !isOfSamePoint(known, qSettings)) {
      known = yield* call(fetchEventsOfPoint, slug, qSettings);
    }
    if (!known) return;
    yield* delay(100);
    const { events } = known;
    const { answer: answers, yAxisUnit } = yield* call(askForEvents, slug, qSettings, events);
    // Drop the answer if the event is no longer chosen, as after a failure of the trendline.
    const { selectedEvent } = yield* selectState(getVAQSettingsState);
    if (selectedEvent.eventID !== qSettings.selectedEvent.eventID) return;
    yield* call(presentData, answers, qSettings, yAxisUnit);
  }

  yield* takeLatest(bandsMayDiffer, safeSaga(placeMarkedBands, {}, slug));
  yield* watchApplies({
    name: 'VA event data',
    keys,
    chartOf: state => state.eventDataState,
    // A new speed of the same event doesn't change its spectrum.
    counts: (key, { qSettings, appliedSettings }) =>
      key !== 'selectedEvent' ||
      !isOnlySpeedHzOrDeviceIDChanged(qSettings.selectedEvent, appliedSettings.selectedEvent),
    handler: handleLatestVAEventDataSettingsApplyAction,
  });
}
