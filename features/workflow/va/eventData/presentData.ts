// What the event chart shows once its devices have answered.
import { call, put } from 'typed-redux-saga';
import { DomainType } from '@/core/config/enums';
import type { VAEventChartData } from '../chartTypes';
import { defaultODR, noDataAvailableError } from '../constants';
import { VAMasterControllerActions } from '../controller/actions';
import { handleErrorAndWarning } from '../controller/errorPresenter';
import { isFailure, isSuccess } from '../requests/dataOfDevice';
import type { SeriesCounter } from '../trendline/series';
import type { VASettings } from '../types';
import { joinEventCharts, transformEventOrTimeDomainDataToChartData, withKurtosisAndCrestFactor } from './chartData';
import type { EventAnswer } from './fetchOfDevice';

const { eventChartDataReady } = VAMasterControllerActions;

/**
 * The order decides which advice is given: another rate than the default is named first, even if
 * no event is picked. Only at the default rate does the text turn to the event.
 */
const noDataText = ({ selectedODR, selectedEvent }: VASettings): string => {
  if (selectedODR !== defaultODR) return `No data available for the selected ODR. Please select ${defaultODR} ODR.`;
  if (selectedEvent.eventID === null) return `${noDataAvailableError} `;
  return 'No data available for the selected event. Please select a different event.';
};

export function* showEventDataChartError(settings: VASettings) {
  const message = noDataText(settings);
  yield* handleErrorAndWarning({ title: '', message, errorType: 'event_data', displayType: 'chart_only' });
}

/** Shows that the sensors have no data rate. Without one there are no spectra or waveforms. */
export function* showMissingODRs() {
  yield* handleErrorAndWarning({
    title: 'No ODRs found',
    message: 'Selected sensors does not have any ODRs associated.',
    errorType: 'event_data',
    displayType: 'chart_only',
  });
}

/**
 * A missing map counts as empty, so both can be checked alike.
 */
const isEmpty = (map: object | undefined) => Object.keys(map ?? {}).length === 0;

/**
 * The unit travels with the chart and isn't read from the settings, which may name another one
 * than the data came in.
 */
function* showChart(chart: VAEventChartData, { selectedDomain, selectedEvent }: VASettings, yAxisUnit: string | null) {
  if (selectedDomain !== DomainType.TIME) {
    yield* put(eventChartDataReady(chart, yAxisUnit));
    return;
  }
  const described = withKurtosisAndCrestFactor(selectedEvent, chart);
  // One filled map is enough to go without a message. If both are empty, the user gets a toast,
  // and the waveform is drawn all the same.
  if (isEmpty(described.kurtosisAxisMap) && isEmpty(described.crestFactorAxisMap)) {
    yield* handleErrorAndWarning({
      title: 'Error',
      message: 'Failure in calculating Kurtosis and Crest Factor for the selected event data',
      errorType: 'event_data',
      displayType: 'toast',
      toastType: 'error',
    });
  }
  yield* put(eventChartDataReady(described, yAxisUnit));
}

/** A chart that lacks a device could be mistaken for the whole, so one failure shows none. */
export function* presentData(answers: readonly EventAnswer[], settings: VASettings, yAxisUnit: string | null) {
  // Looked at before any chart is built, because the return below has to keep the devices that did
  // answer from being drawn alone.
  const failures = answers.filter(isFailure);
  if (failures.length > 0) {
    // One failure of two gives an informing toast, one of one an error dialog. With several
    // failures the text is that of the last.
    const isAll = failures.length === answers.length;
    yield* handleErrorAndWarning({
      title: 'Event data fetching failed',
      message: failures.at(-1)?.error ?? '',
      errorType: 'event_data',
      displayType: isAll ? 'dialog' : 'toast',
      toastType: isAll ? 'error' : 'info',
    });
    return;
  }
  // One counter goes through all devices, so counting continues from one to the next. A new one
  // for each would treat their series as if each device stood alone.
  const counter: SeriesCounter = new Map();
  const charts = answers
    .filter(isSuccess)
    .map(({ response, deviceID }) =>
      transformEventOrTimeDomainDataToChartData(response, deviceID, counter, settings.selectedSensors),
    );
  const chart = joinEventCharts(charts);
  // Also true when there is no series at all, since every holds for an empty list. No answers and
  // answers without points thus end in the same message.
  if (chart.plotDataArray.every(points => points.length === 0)) yield* call(showEventDataChartError, settings);
  else yield* call(showChart, chart, settings, yAxisUnit);
}
