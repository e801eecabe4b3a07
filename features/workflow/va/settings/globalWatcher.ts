// Other sensors or another window decide everything else: unit, rates, events, narrowbands. When all of it is
// known, the settings are applied again, and the charts follow.
import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { selectState } from '@/core/store';
import { VAMasterControllerActions as Actions } from '../controller/actions';
import { type SettingsChange, watchApplies } from '../controller/applyWatcher';
import { handleErrorAndWarning, showLoading } from '../controller/errorPresenter';
import { defaultODR } from '../constants';
import { showMissingODRs } from '../eventData/presentData';
import { VANarrowbandListActions } from '../narrowbands/actions';
import { askForNarrowbandList } from '../narrowbands/fetchList';
import { getSelectedNBDPIDGroupedNB, getSelectedNBDPIDGroupedNBList } from '../narrowbands/grouping';
import { askForUserUnits, VAUserUnitActions } from '../requests/userUnits';
import { getVAQSettingsState } from '../selectors';
import { getListOfUniqueODRFromVASensors } from '../sensors/sensorRules';
import { leaveEventOutside } from '../trendline/eventOnTrendline';
import type { VAGroupedNarrowband, VARouteParamSettings, VASettings } from '../types';
import { fetchDeviceEventsOfSettings } from './fetchDeviceEvents';
import { settledUnit } from './yAxisUnit';

/**
 * What a link brought along. Each part used below is unset when it is taken, so that a later apply
 * does not choose it again over the user's own choice.
 */
type RouteSettings = Partial<VARouteParamSettings>;

/**
 * A missing unit is no obstacle here, since the handler fetches it.
 */
export const isAllRequiredSettingsAppliedForVADataFetch = ({ selectedSensors }: VASettings): boolean =>
  selectedSensors.length > 0;

/**
 * Gives the unit to work with. Undefined means that the request failed and the user has been told;
 * the handler then stops.
 */
function* fetchUserUnit(slug: string): SagaGenerator<string | undefined> {
  // The unit that gives way to a new one would count as chosen anew, and take its place again.
  yield* call(settledUnit);
  const { data, error } = yield* call(askForUserUnits, VAUserUnitActions.getVAUserUnit({ slug }));
  if (!data) {
    yield* handleErrorAndWarning({
      title: 'Failed to fetch user units',
      message: error ?? '',
      errorType: 'global',
      displayType: 'toast',
      toastType: 'error',
      forwardErrorTo: ['narrowband_fetching_failed'],
    });
    return undefined;
  }
  // Read from the store after the wait, because the user may have chosen a unit meanwhile. That
  // choice wins over the one from the cloud.
  const { yAxisUnit: chosen } = yield* selectState(getVAQSettingsState);
  if (chosen) return chosen;
  const unit = data.user_unit;
  yield* put(Actions.modifyVASetting('yAxisUnit', unit));
  // Applied as soon as it is set, so that no difference is left between the chosen and the applied
  // unit.
  yield* put(Actions.vaSettingApplied(['yAxisUnit']));
  return unit;
}

/**
 * Offers the rates of the chosen sensors, and picks one only if none is chosen yet: the default
 * where the sensors have it, else the first of the list.
 */
function* offerODRs({ selectedSensors, selectedODR }: VASettings) {
  const rates = getListOfUniqueODRFromVASensors(selectedSensors);
  yield* put(Actions.updateODRList(rates));
  const [lowest] = rates;
  if (lowest === undefined) {
    yield* call(showMissingODRs);
  } else if (!selectedODR) {
    yield* put(Actions.modifyVASetting('selectedODR', rates.includes(defaultODR) ? defaultODR : lowest));
  }
}

/** Chooses the event that a link names. Links don't hold its speed, which arrives with the trendline. */
function* takeEventOfLink({ selectedEventDetails }: RouteSettings) {
  if (!selectedEventDetails) return;
  yield* put(Actions.unsetRouteParamVASetting('selectedEventDetails'));
  yield* put(Actions.modifyVASetting('selectedEvent', { ...selectedEventDetails, speedHz: null }));
}

/**
 * A datapoint from a link comes first, then the group named like the present choice, then TVE,
 * then the first group, and null for an empty list. If no group has the link's datapoint, the
 * first group is taken at once, without a look at the present choice or TVE.
 */
function* chooseNarrowband(groups: readonly VAGroupedNarrowband[], { selectedNBDPID }: RouteSettings) {
  // Read only now, after the requests: whoever went from Bearing to Gear during the wait keeps
  // Gear.
  const { selectedNarrowband } = yield* selectState(getVAQSettingsState);
  const named = (name?: string) => groups.find(group => group.name === name);
  let choice = named(selectedNarrowband?.name) ?? named('TVE');
  if (selectedNBDPID) {
    yield* put(Actions.unsetRouteParamVASetting('selectedNBDPID'));
    choice = getSelectedNBDPIDGroupedNB(groups, selectedNBDPID);
    if (!choice) console.warn(`No narrowband has the datapoint ${selectedNBDPID}`);
  }
  // Written even if the name stays the same, because the group from the new list carries the
  // datapoints of the new events.
  yield* put(Actions.modifyVASetting('selectedNarrowband', choice ?? groups[0] ?? null));
}

function* markNarrowbands(groups: readonly VAGroupedNarrowband[], { markNBdpidList }: RouteSettings) {
  if (!markNBdpidList) return;
  const marked = getSelectedNBDPIDGroupedNBList(groups, markNBdpidList);
  yield* put(Actions.unsetRouteParamVASetting('markNBdpidList'));
  // If none of the link's datapoints is in the list, the marks stay as they were.
  if (marked.length === 0) return;
  yield* put(Actions.modifyVASetting('selectedMarkNarrowbands', marked));
  yield* put(Actions.vaSettingApplied(['selectedMarkNarrowbands']));
}

/**
 * Each step needs the ones before: the narrowband list is asked for with the unit and the events,
 * and the last choices are made from its groups. A step without a result ends the run before the
 * new sensors count as applied.
 */
function* handleLatestVASettingsApplyAction(slug: string, change: SettingsChange) {
  const { changedKeys, qSettings, routeParamSettings } = change;
  if (!isAllRequiredSettingsAppliedForVADataFetch(qSettings)) return;
  // Comes before anything is fetched, while the trendline on display still tells when the event
  // was. An event at 1500 stays in a window from 1000 to 3000 and is given up in one from 2000.
  yield* call(leaveEventOutside, qSettings);
  // Another window alone does not empty the list here; only other sensors do.
  if (changedKeys.includes('selectedSensors')) yield* put(VANarrowbandListActions.resetVANarrowbandList());
  const yAxisUnit = qSettings.yAxisUnit ?? (yield* call(fetchUserUnit, slug));
  if (yAxisUnit === undefined) return;
  yield* showLoading(Actions.trendlineChartDataLoading());
  yield* call(offerODRs, qSettings);
  const events = yield* call(fetchDeviceEventsOfSettings, slug, qSettings);
  if (!events) return;
  // Waits until there are events. If the run ends earlier, the link's event is still there for the
  // next one.
  yield* call(takeEventOfLink, routeParamSettings);
  const request = { slug, deviceEventsWithUniqueDeviceID: events, yAxisUnit };
  const narrowbands = yield* call(askForNarrowbandList, request);
  if (!narrowbands) return;
  // Only now, with events and narrowbands at hand, do the sensors become applied ones; until then
  // the applied settings keep the former sensors.
  yield* put(Actions.vaSettingApplied(['selectedSensors']));
  yield* call(chooseNarrowband, narrowbands, routeParamSettings);
  yield* call(markNarrowbands, narrowbands, routeParamSettings);
  // Has to be last, so that whoever follows this apply finds event, rate and narrowband already
  // chosen.
  yield* put(Actions.applyVASettings());
}

export function* watchLatestVAApplySettingsAction(slug: string) {
  // Only these two keys concern this watcher, so a change of, say, the value type does not fetch
  // events and narrowbands again.
  yield* watchApplies({
    name: 'VA global',
    keys: ['selectedSensors', 'dateTimeRange'],
    handler: change => handleLatestVASettingsApplyAction(slug, change),
  });
}
