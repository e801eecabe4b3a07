// Fetches the spectra of all chosen events side by side and stacks them.
import { all, call, delay, put, type SagaGenerator } from 'typed-redux-saga';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { ChartPoint } from '../chartTypes';
import { VAMasterControllerActions } from '../controller/actions';
import { handleErrorAndWarning } from '../controller/errorPresenter';
import { answerOf, newRequestId } from '../requests/answering';
import { FetchVAEventDataActions } from '../requests/eventData';
import { isSameId } from '../sensors/deviceEntries';
import type { VASettings } from '../types';
import { transformPlotDataArray, transformWaterfallDataToPlotDataArray } from './reduceSeries';

const { fetchVAEventData, fetchVAEventDataFailure, fetchVAEventDataSuccess } = FetchVAEventDataActions;
type Success = ReturnType<typeof fetchVAEventDataSuccess>;
type Failure = ReturnType<typeof fetchVAEventDataFailure>;
type Answer = Success | Failure;

function* fetchWaterfallEventData(
  slug: string,
  deviceID: number,
  eventID: number,
  dpids: readonly number[],
  unit: string,
): SagaGenerator<Answer> {
  const requestId = newRequestId();
  yield* put(fetchVAEventData(slug, deviceID, { event_id: eventID, dpids, unit }, requestId));
  return yield* answerOf(
    [fetchVAEventDataSuccess, fetchVAEventDataFailure],
    answer => answer.requestId === requestId && isSameId(answer.deviceID, deviceID) && answer.eventID === eventID,
  );
}

const isFailure = (answer: Answer): answer is Failure => answer.type === fetchVAEventDataFailure.type;
const isSuccess = (answer: Answer): answer is Success => !isFailure(answer);

const reduced = (series: readonly (readonly ChartPoint[])[]) => {
  try {
    return transformPlotDataArray(series);
  } catch (error) {
    VTBugsnag.notify('Error in reducing waterfall chart data. falling back to original data', error);
    return series;
  }
};

const noData = { title: '', message: 'No data to display', errorType: 'waterfall', displayType: 'chart_only' } as const;

/** A waterfall that lacks an event would show a trend that isn't there, so one failure shows none. */
function* showWaterfall(answers: readonly Answer[], eventArray: VASettings['selectedWaterfallEvents']) {
  const failures = answers.filter(isFailure);
  const plotDataArray = reduced(
    answers.filter(isSuccess).flatMap(({ response }) => transformWaterfallDataToPlotDataArray(response)),
  );
  if (failures.length > 0) {
    yield* handleErrorAndWarning({
      title: 'Event data fetching failed',
      message: failures.at(-1)?.error ?? '',
      errorType: 'waterfall',
      displayType: failures.length === answers.length ? 'dialog' : 'toast',
    });
  } else if (plotDataArray.every(series => series.length === 0)) yield* handleErrorAndWarning(noData);
  else yield* put(VAMasterControllerActions.waterfallChartDataReady({ plotDataArray, eventArray }));
}

export function* fetchAndStackSpectra(slug: string, settings: VASettings) {
  const { selectedSensors, selectedSensorDatapoint, selectedWaterfallEvents, yAxisUnit } = settings;
  const deviceID = selectedSensors[0]?.deviceID;
  const dpid = selectedSensorDatapoint?.dpid;
  if (selectedWaterfallEvents.length === 0 || !deviceID || !dpid) {
    yield* handleErrorAndWarning(noData);
    return;
  }
  if (yAxisUnit === null) {
    yield* handleErrorAndWarning({
      title: 'Y-axis unit is not selected',
      message: 'Please select the y-axis unit from the settings sidebar.',
      errorType: 'waterfall',
      displayType: 'dialog',
    });
    return;
  }
  yield* delay(100);
  const answers = yield* all(
    selectedWaterfallEvents.map(({ event_id }) =>
      call(fetchWaterfallEventData, slug, deviceID, Number(event_id), [dpid], yAxisUnit),
    ),
  );
  yield* call(showWaterfall, answers, selectedWaterfallEvents);
}
