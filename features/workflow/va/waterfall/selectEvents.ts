// Which events a waterfall stacks: the last ones that fit the chosen datapoint.
import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { serverMessage } from '@/core/utils/serverMessage';
import type { DatapointRecord } from '@/core/records/datapoint';
import { selectState } from '@/core/store';
import { getLastNElements } from '@/core/utils/lists';
import { VAMasterControllerActions } from '../controller/actions';
import { handleErrorAndWarning } from '../controller/errorPresenter';
import { askForWaterfallEvents, TAWaterfallEventsActions } from '../requests/waterfallEvents';
import { getTAWaterfallEventsState, getVAQSettingsState } from '../selectors';
import type { TAWaterfallEvent, VASettings } from '../types';

/**
 * Links a sensor type to the exact event_name of its events. The match is literal, capital letter
 * included, and a sensor type without an entry here is offered no events.
 */
const eventNames: Readonly<Record<string, string>> = {
  sns_accelerometer: 'accelerometer',
  sns_mic_struct_borne: 'Structure borne',
};

export const getFilteredWaterfallEvents = (
  events: readonly TAWaterfallEvent[],
  datapoint: DatapointRecord | null | undefined,
  isSpeed0Enabled: boolean,
): TAWaterfallEvent[] => {
  // The name is undefined without a datapoint, without a sensor type or with one outside the map.
  // The filter then drops each event, so the result is an empty array.
  const name = eventNames[datapoint?.sensor_type ?? ''];
  // Without speed 0, both a speed of 0 and a speed of null are dropped, while 25 stays. The order
  // of the list is kept, which matters because the selection is taken from its end.
  return events.filter(
    event => name !== undefined && event.event_name === name && (isSpeed0Enabled || Boolean(event.event_speed_hz)),
  );
};

function* fetchEvents(slug: string, { selectedSensors, dateTimeRange }: VASettings, dpid: number) {
  const deviceID = selectedSensors[0]?.deviceID ?? '';
  let range = dateTimeRange;
  while (true) {
    const request = TAWaterfallEventsActions.fetchTAWaterfallEvents(slug, deviceID, range.startTS, range.endTS, [dpid]);
    const { data, failure } = yield* call(askForWaterfallEvents, request);
    // A failed request ends the loop without another try, even if the window has changed
    // meanwhile.
    if (!data) {
      yield* handleErrorAndWarning({
        title: 'Failed to fetch events',
        message: serverMessage(failure),
        errorType: 'waterfall',
        displayType: 'toast',
      });
      return undefined;
    }
    // Compares by reference, so the loop ends only when the store still holds the very object that
    // was asked for. Asked for 1 to 2 while the user moves to 3 to 4, it drops the first answer
    // and requests 3 to 4.
    const { dateTimeRange: chosen } = yield* selectState(getVAQSettingsState);
    if (chosen === range) return data;
    // The user has chosen another window meanwhile, so ask again for that one.
    range = chosen;
  }
}

/**
 * Chooses the events, but doesn't apply the settings. Returns false when there are no events, after telling the user.
 */
export function* taWaterfallEventsFetchAndSelectSaga(
  slug: string,
  settings: VASettings,
  takesStored: boolean,
): SagaGenerator<boolean> {
  const { selectedSensorDatapoint } = settings;
  if (!selectedSensorDatapoint) {
    yield* handleErrorAndWarning({
      title: 'Failed to fetch events',
      message: 'No datapoint selected!',
      errorType: 'waterfall',
      displayType: 'dialog',
    });
    return false;
  }
  const events = takesStored
    ? yield* selectState(getTAWaterfallEventsState)
    : yield* call(fetchEvents, slug, settings, selectedSensorDatapoint.dpid);
  // A failed fetch has already told the user. An empty list is truthy and goes on.
  if (!events) return false;
  // Read again, because the user may have changed these settings while the events were loading.
  const { waterfallEventSpeed0Enabled, maxWaterfallEventCount, skipWaterfallEventCount } =
    yield* selectState(getVAQSettingsState);
  // Filters before counting, so that the maximum and the skip count apply to matching events only.
  const offered = getFilteredWaterfallEvents(events, selectedSensorDatapoint, waterfallEventSpeed0Enabled);
  const selection = getLastNElements(offered, maxWaterfallEventCount, skipWaterfallEventCount);
  if (selection.length === 0) console.info('There are no pre-selected events');
  // Written even when empty, so that no earlier selection stays behind.
  yield* put(VAMasterControllerActions.modifyVASetting('selectedWaterfallEvents', selection));
  return true;
}
