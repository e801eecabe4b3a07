// Which events a waterfall stacks: the last ones that fit the chosen datapoint.
import { call, put, type SagaGenerator } from 'typed-redux-saga';
import type { DatapointRecord } from '@/core/records/datapoint';
import { selectState } from '@/core/store';
import { getLastNElements } from '@/core/utils/lists';
import { VAMasterControllerActions } from '../controller/actions';
import { handleErrorAndWarning } from '../controller/errorPresenter';
import { answerOf } from '../requests/answering';
import { TAWaterfallEventsActions } from '../requests/waterfallEvents';
import { getTAWaterfallEventsState, getVAQSettingsState } from '../selectors';
import type { TAWaterfallEvent, VASettings } from '../types';

const { fetchTAWaterfallEvents, fetchTAWaterfallEventsFailure, fetchTAWaterfallEventsSuccess } =
  TAWaterfallEventsActions;

const eventNames: Readonly<Record<string, string>> = {
  sns_accelerometer: 'accelerometer',
  sns_mic_struct_borne: 'Structure borne',
};

export const getFilteredWaterfallEvents = (
  events: readonly TAWaterfallEvent[],
  datapoint: DatapointRecord | null | undefined,
  isSpeed0Enabled: boolean,
): TAWaterfallEvent[] => {
  const name = eventNames[datapoint?.sensor_type ?? ''];
  return events.filter(
    event => name !== undefined && event.event_name === name && (isSpeed0Enabled || Boolean(event.event_speed_hz)),
  );
};

function* fetchEvents(slug: string, settings: VASettings, dpid: number) {
  const { selectedSensors, dateTimeRange } = settings;
  const deviceID = selectedSensors[0]?.deviceID ?? '';
  yield* put(fetchTAWaterfallEvents(slug, deviceID, dateTimeRange.startTS, dateTimeRange.endTS, [dpid]));
  const answer = yield* answerOf([fetchTAWaterfallEventsSuccess, fetchTAWaterfallEventsFailure]);
  if (answer.type === fetchTAWaterfallEventsSuccess.type) return answer.response;
  yield* handleErrorAndWarning({
    title: 'Failed to fetch events',
    message: answer.error ?? '',
    errorType: 'waterfall',
    displayType: 'toast',
  });
  return undefined;
}

/** Chooses without applying. False when there are no events to choose from, which the user has been told then. */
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
  if (!events) return false;
  // The user may have asked for fewer while the events were on their way.
  const { waterfallEventSpeed0Enabled, maxWaterfallEventCount, skipWaterfallEventCount } =
    yield* selectState(getVAQSettingsState);
  const offered = getFilteredWaterfallEvents(events, selectedSensorDatapoint, waterfallEventSpeed0Enabled);
  const selection = getLastNElements(offered, maxWaterfallEventCount, skipWaterfallEventCount);
  if (selection.length === 0) console.info('There are no pre-selected events');
  yield* put(VAMasterControllerActions.modifyVASetting('selectedWaterfallEvents', selection));
  return true;
}
