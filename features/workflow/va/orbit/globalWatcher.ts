// Prepares what depends on the device and the window of an orbit plot, and the trendline from which events are picked.
import { call, put } from 'typed-redux-saga';
import { defaultOrbitPlotTVEYAxisUnit } from '@/core/signal/sensorTables';
import { selectState } from '@/core/store';
import { VAMasterControllerActions as Actions } from '../controller/actions';
import { type SettingsChange, watchApplies } from '../controller/applyWatcher';
import { showLoading } from '../controller/errorPresenter';
import { noSelectedEvent } from '../controller/selectedEvent';
import { VANarrowbandListActions } from '../narrowbands/actions';
import { askForNarrowbandList } from '../narrowbands/fetchList';
import { askForDeviceDatapoints, VADeviceDatapointsActions } from '../requests/deviceDatapoints';
import { getVAQSettingsState } from '../selectors';
import { fetchDeviceEventsOfSettings } from '../settings/fetchDeviceEvents';
import { leaveEventOutside } from '../trendline/eventOnTrendline';
import type { VARouteParamSettings, VASettings } from '../types';
import { offerOrbitSettings } from './datapoints';

export const isAllRequiredSettingsAppliedForOrbitPlotDataFetch = ({ selectedSensors }: VASettings): boolean =>
  selectedSensors.length > 0;

/** Without an answer the settings go on offering what they did. */
function* fetchOffers(slug: string, { selectedSensors }: VASettings) {
  // Only the device of the first sensor is asked. The handler has turned away an empty selection
  // before, so the fallback isn't reached that way.
  const request = VADeviceDatapointsActions.fetchVADeviceDatapoints(slug, selectedSensors[0]?.deviceID ?? '', false);
  const { data } = yield* call(askForDeviceDatapoints, request);
  if (data) yield* call(offerOrbitSettings, data);
}

/**
 * Settles the event before the narrowbands are fetched. One that is already chosen wins over one
 * from the route.
 */
function* chooseEvent({ selectedEventDetails }: Partial<VARouteParamSettings>) {
  // Read from the store at this point, because the settings in the change date from before the
  // requests.
  const { selectedEvent } = yield* selectState(getVAQSettingsState);
  // The route's event is dropped even if it isn't used, so it can't come back on a later apply.
  if (selectedEventDetails) yield* put(Actions.unsetRouteParamVASetting('selectedEventDetails'));
  const choice = selectedEvent.eventID === null ? (selectedEventDetails ?? noSelectedEvent) : selectedEvent;
  // The speed is cleared in each case, also for an event that stays chosen.
  yield* put(Actions.modifyVASetting('selectedEvent', { ...choice, speedHz: null }));
}

/**
 * Runs in a fixed order: unit, offers, events, chosen event, narrowbands. Missing events or
 * narrowbands end it early, and then the final apply is not sent.
 */
function* handleLatestTAOrbitPlotTVESettingsApplyAction(slug: string, change: SettingsChange) {
  const { changedKeys, qSettings, routeParamSettings } = change;
  if (!isAllRequiredSettingsAppliedForOrbitPlotDataFetch(qSettings)) {
    console.warn('All TA Orbit Plot TVE Settings to begin data fetch not set!');
    return;
  }
  yield* call(leaveEventOutside, qSettings);
  // With a new date range alone, the old list stays until the new one arrives.
  if (changedKeys.includes('selectedSensors')) yield* put(VANarrowbandListActions.resetVANarrowbandList());
  const yAxisUnit = defaultOrbitPlotTVEYAxisUnit;
  // The unit is fixed for this plot, so whatever was chosen before is overwritten and at once
  // reported as applied.
  yield* put(Actions.modifyVASetting('yAxisUnit', yAxisUnit));
  yield* put(Actions.vaSettingApplied(['yAxisUnit']));
  yield* showLoading(Actions.trendlineChartDataLoading());
  yield* call(fetchOffers, slug, qSettings);
  const events = yield* call(fetchDeviceEventsOfSettings, slug, qSettings);
  // Leaves before chooseEvent, so the route's event is still there for the next attempt.
  if (!events) return;
  yield* call(chooseEvent, routeParamSettings);
  const request = { slug, deviceEventsWithUniqueDeviceID: events, yAxisUnit };
  const narrowbands = yield* call(askForNarrowbandList, request);
  if (!narrowbands) return;
  // Reported only now, when the narrowbands of these sensors have arrived.
  yield* put(Actions.vaSettingApplied(['selectedSensors']));
  // An empty list gives null, so the selection is cleared rather than left undefined. Otherwise
  // the energy is preferred, wherever it stands in the list.
  const [first = null] = narrowbands;
  const energy = narrowbands.find(({ name }) => name === 'TVE');
  yield* put(Actions.modifyVASetting('selectedNarrowband', energy ?? first));
  // Comes last, so that the event and the narrowband set above are part of what is applied.
  yield* put(Actions.applyVASettings());
}

export function* watchLatestTAObitPlotGlobalSettingsAction(slug: string) {
  yield* watchApplies({
    name: 'TA orbit plot global',
    keys: ['selectedSensors', 'dateTimeRange'],
    handler: change => handleLatestTAOrbitPlotTVESettingsApplyAction(slug, change),
  });
}
