// Asks which measurements the chosen sensors have in the chosen window, and keeps them among the settings.
import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { VAMasterControllerActions } from '../controller/actions';
import { handleErrorAndWarning } from '../controller/errorPresenter';
import { askForDeviceEvents } from '../requests/deviceEvents';
import { getUniqueDeviceIdEvents } from '../sensors/deviceEvents';
import { convertSensorsToDeviceDpidMaps } from '../sensors/sensorRules';
import type { VADeviceEvent, VASettings } from '../types';

/**
 * Built from the settings handed in, not from the store, so the request fits the apply that caused
 * it even if the user goes on changing things. Start and end are epoch milliseconds.
 */
export const deviceEventsRequest = ({ selectedSensors, dateTimeRange }: VASettings) => ({
  device_dpid_map: convertSensorsToDeviceDpidMaps(selectedSensors),
  start: dateTimeRange.startTS,
  end: dateTimeRange.endTS,
});

/**
 * Common to both ways of ending without events. The narrowbands are asked for by event, so their
 * failure is reported along with it.
 */
const noCharts = {
  errorType: 'global',
  displayType: 'toast',
  forwardErrorTo: ['narrowband_fetching_failed'],
} as const;

/** Nothing when there are none, which the user has been told then. */
export function* fetchDeviceEventsOfSettings(
  slug: string,
  settings: VASettings,
): SagaGenerator<readonly VADeviceEvent[] | undefined> {
  const { data, error } = yield* call(askForDeviceEvents, slug, deviceEventsRequest(settings));
  if (!data) {
    const title = 'Failed to fetch device events';
    yield* handleErrorAndWarning({ ...noCharts, title, message: error ?? '', toastType: 'error' });
    return undefined;
  }
  // An answer without events is no failure, hence the milder toast, but the caller has to stop
  // just the same.
  if (data.events.length === 0) {
    yield* handleErrorAndWarning({
      ...noCharts,
      title: 'Warning',
      message: 'Events not found',
      toastType: 'info',
    });
    return undefined;
  }
  // The caller gets the same list that goes into the settings, and need not read it back.
  const events = getUniqueDeviceIdEvents(data);
  yield* put(VAMasterControllerActions.modifyVASetting('deviceEvents', events));
  return events;
}
