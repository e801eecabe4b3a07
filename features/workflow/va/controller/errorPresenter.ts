// The one way in which the analysis tells of failures: to the user, and by the state of the charts concerned.
import { put } from 'typed-redux-saga';
import { DIALOG_VA_ERROR, showDialog } from '@/core/feedback/dialogs';
import { toast, TOAST_VA_ERROR, type ToastVariant } from '@/core/feedback/toasts';
import type { StoreAction } from '@/core/reducer';
import { isAskedQuietly } from '@/core/sagas/inquiry';
import { noDataAvailableError } from '../constants';
import { VANarrowbandListActions } from '../narrowbands/actions';
import { VAMasterControllerActions as Actions } from './actions';
import { noSelectedEvent } from './selectedEvent';

export interface VAErrorReport {
  title: string;
  message: string;
  /** Which charts can't be drawn because of it. */
  errorType: 'global' | 'trendline' | 'event_data' | 'waterfall' | 'orbit_plot' | 'non_blocking';
  displayType: 'dialog' | 'toast' | 'chart_only';
  toastType?: Exclude<ToastVariant, 'message'>;
  /** Also reports the failure as one of the narrowband list, for workflows that wait for that list. */
  forwardErrorTo?: readonly 'narrowband_fetching_failed'[];
}

const announcement = ({ title, message, displayType, toastType = 'info' }: VAErrorReport): StoreAction[] => {
  if (displayType === 'dialog') {
    return [showDialog({ id: DIALOG_VA_ERROR, title, message, buttons: [{ text: 'Ok', onPress: () => undefined }] })];
  }
  if (displayType === 'chart_only') return [];
  return [toast({ title, message, kind: toastType, id: TOAST_VA_ERROR })];
};

const chartErrors = ({ errorType, title, message: reason }: VAErrorReport): StoreAction[] => {
  // A lost connection gives no reason.
  const message = reason || title;
  switch (errorType) {
    case 'global':
      return [
        Actions.trendlineChartDataError('No data to display'),
        Actions.eventChartDataError(noDataAvailableError),
        Actions.waterfallChartDataError(message),
        Actions.orbitPlotDataError(noDataAvailableError),
      ];
    case 'trendline':
      return [Actions.trendlineChartDataError(message)];
    case 'event_data':
      return [Actions.eventChartDataError(message)];
    case 'waterfall':
      return [Actions.waterfallChartDataError(message)];
    case 'orbit_plot':
      return [Actions.orbitPlotDataError(message)];
    default:
      return [];
  }
};

/** A chart that is asked for again by itself goes on saying why it is empty, until the answer comes. */
export function* showLoading(loading: StoreAction) {
  if (!(yield* isAskedQuietly())) yield* put(loading);
}

export function* handleErrorAndWarning(report: VAErrorReport) {
  const { title, message, errorType, forwardErrorTo = [] } = report;
  console.error(`Error in VA / TA: ${title}: ${message} | errorType = ${errorType}`);
  const actions = [...((yield* isAskedQuietly()) ? [] : announcement(report)), ...chartErrors(report)];
  if (forwardErrorTo.includes('narrowband_fetching_failed')) {
    actions.unshift(VANarrowbandListActions.fetchVANarrowbandListFailure('Unable to fetch narrowband list', ''));
  }
  // Without a trendline no event can be chosen, as events are picked on it.
  if (errorType === 'global' || errorType === 'trendline') {
    actions.push(Actions.modifyVASetting('selectedEvent', noSelectedEvent));
  }
  for (const action of actions) yield* put(action);
}
