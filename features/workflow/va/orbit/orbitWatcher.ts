// Draws the orbits of the picked event, once a rate and a datapoint are chosen too.
import { call, put } from 'typed-redux-saga';
import type { VAOrbitPlotData } from '../chartTypes';
import { VAMasterControllerActions } from '../controller/actions';
import { type SettingsChange, watchApplies } from '../controller/applyWatcher';
import { handleErrorAndWarning, showLoading } from '../controller/errorPresenter';
import { isOnlySpeedHzOrDeviceIDChanged } from '../controller/selectedEvent';
import { askForOrbits, FetchOrbitPlotDataActions } from '../requests/orbitPlotData';
import type { VASettingKey, VASettings } from '../types';

const { orbitPlotDataLoading, orbitPlotDataReady, vaSettingApplied } = VAMasterControllerActions;

/**
 * Used both to watch and to report as applied, so the two can't drift apart.
 */
const keys: readonly VASettingKey[] = ['selectedSensors', 'selectedOrbitPlotDP', 'selectedODR', 'selectedEvent'];

function* showInChart(message: string, title = '') {
  yield* handleErrorAndWarning({ title, message, errorType: 'orbit_plot', displayType: 'chart_only' });
}

/**
 * Expects that at least one of the two is missing. A rate of 3200 without a datapoint gives 'a
 * datapoint', a datapoint without a rate gives 'ODR value', and neither gives both.
 */
const whatIsMissing = ({ selectedODR, selectedOrbitPlotDP }: VASettings): string => {
  if (selectedODR) return 'a datapoint';
  return selectedOrbitPlotDP ? 'ODR value' : 'ODR and datapoint';
};

/** Points come as pairs, or as one list for each axis. For axes that the service couldn't relate there are none. */
const hasPoints = (points: unknown): boolean => {
  // Object.values treats both shapes alike: an array gives its pairs, an object its lists, and a
  // missing value gives nothing.
  const parts = Object.values(points ?? {});
  // [[1, 2]] has one filled part and passes. [] has no part and fails, and so does { horizontal:
  // [], axial: [] }. One empty list among filled ones is enough to fail.
  return parts.length > 0 && !parts.some(part => Array.isArray(part) && part.length === 0);
};

const hasAllOrbits = (data: VAOrbitPlotData): boolean =>
  [data.horizontal_axial_orbit_plot, data.horizontal_vertical_orbit_plot, data.vertical_axial_orbit_plot].every(orbit =>
    hasPoints(orbit?.orbit_plot_data),
  );

function* handleLatestTAOrbitPlotSettingsApplyAction(slug: string, { qSettings }: SettingsChange) {
  // Comes before the checks, so the settings count as applied even where no orbit can be drawn
  // yet.
  yield* put(vaSettingApplied(keys));
  const { selectedSensors, selectedEvent, selectedODR, selectedOrbitPlotDP } = qSettings;
  const deviceID = selectedSensors[0]?.deviceID;
  // Without a sensor or an event there is nothing to ask for, and the chart is left as it is.
  if (deviceID === undefined || selectedEvent.eventID === null) return;
  if (!selectedODR || !selectedOrbitPlotDP) {
    const what = whatIsMissing(qSettings);
    yield* call(showInChart, `Please select ${what} from the Settings sidebar menu to view orbit plot.`);
    return;
  }
  // Shown only after the checks, since each branch below replaces it with orbits or a message.
  yield* showLoading(orbitPlotDataLoading());
  const { dpid } = selectedOrbitPlotDP;
  const request = FetchOrbitPlotDataActions.fetchOrbitPlotData(
    slug,
    deviceID,
    selectedEvent.eventID,
    selectedODR,
    dpid,
  );
  const { data } = yield* call(askForOrbits, request);
  // The reason for a failure isn't looked at: a refused request and an answer without data lead to
  // the same advice.
  if (!data) {
    yield* call(
      showInChart,
      'No orbit plot data found for current datapoint and ODR combination. Please change the selected ODR or datapoint.',
    );
  } else if (!hasAllOrbits(data)) {
    yield* call(showInChart, 'Received empty orbit plot data for some axis combinations', 'Invalid orbit plot data');
  } else yield* put(orbitPlotDataReady(data));
}

export function* watchLatestTAOrbitPlotSettingsAction(slug: string) {
  yield* watchApplies({
    name: 'TA orbit plot',
    keys,
    // The request uses only the event's id and takes the device from the sensor. A change of just
    // the event's speed or device would therefore fetch the same orbits again.
    counts: (key, { qSettings, appliedSettings }) =>
      key !== 'selectedEvent' ||
      !isOnlySpeedHzOrDeviceIDChanged(qSettings.selectedEvent, appliedSettings.selectedEvent),
    handler: change => handleLatestTAOrbitPlotSettingsApplyAction(slug, change),
  });
}
