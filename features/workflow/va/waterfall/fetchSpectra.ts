// Fetches the spectra of all chosen events side by side and stacks them.
import { all, call, delay, put } from 'typed-redux-saga';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { ChartPoint } from '../chartTypes';
import { VAMasterControllerActions } from '../controller/actions';
import { handleErrorAndWarning } from '../controller/errorPresenter';
import { type Answer, isFailure, isSuccess } from '../requests/dataOfDevice';
import { askForSpectra, type EventDataAnswer } from '../requests/eventData';
import type { VASettings } from '../types';
import { transformPlotDataArray, transformWaterfallDataToPlotDataArray } from './reduceSeries';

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
function* showWaterfall(
  answers: readonly Answer<EventDataAnswer>[],
  { selectedWaterfallEvents: eventArray, yAxisUnit }: VASettings,
) {
  const failures = answers.filter(isFailure);
  // An event without a spectrum keeps its place. Otherwise the next spectrum would be read at its speed.
  const plotDataArray = reduced(
    answers.filter(isSuccess).map(({ response }) => transformWaterfallDataToPlotDataArray(response)[0] ?? []),
  );
  if (failures.length > 0) {
    yield* handleErrorAndWarning({
      title: 'Event data fetching failed',
      message: failures.at(-1)?.error ?? '',
      errorType: 'waterfall',
      displayType: failures.length === answers.length ? 'dialog' : 'toast',
    });
  } else if (plotDataArray.every(series => series.length === 0)) yield* handleErrorAndWarning(noData);
  else yield* put(VAMasterControllerActions.waterfallChartDataReady({ plotDataArray, eventArray }, yAxisUnit));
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
      call(askForSpectra, slug, deviceID, { event_id: Number(event_id), dpids: [dpid], unit: yAxisUnit }),
    ),
  );
  yield* call(showWaterfall, answers, settings);
}
