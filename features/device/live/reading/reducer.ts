/*
 * Keeps what the screen knows of the current read: how far it is, which step was told last, and
 * the result. A press or a stop goes back to the initial state, progress brings the list of steps,
 * and the later actions add to what is there. The status tells which of the optional fields is the
 * fresh one.
 */
import { reducerOf } from '@/core/reducer';
import type { VANavigationParams } from '@/features/workflow/va/public';
import type { Live2VAProgressStep, StepId } from '../progress/steps';
import { PrepareLive2VaActions as actions, type SingleValueSensorData } from './actions';

export interface PrepareLive2VAState {
  status:
    | 'INIT'
    | 'PROGRESS'
    | 'FETCH_ERROR'
    | 'BULK_FETCH_STEP_DONE'
    | 'BULK_FETCH_STEP_FAILED'
    | 'ALL_BULK_FETCH_SUCCESS'
    | 'SINGLE_VALUE_FETCH_SUCCESS';
  live2VAProgressDialogSteps: readonly Live2VAProgressStep[];
  /**
   * The step that was last done or last failed; which of the two, the status said when it was set.
   */
  stepId?: StepId;
  vaNavigationParams?: VANavigationParams;
  singleValueSensorData?: SingleValueSensorData;
}

const initial: PrepareLive2VAState = { status: 'INIT', live2VAProgressDialogSteps: [] };

export const prepareLive2VAReducer = reducerOf(initial, on => {
  // Starting from scratch keeps the value or result of an earlier card from showing during the new
  // read.
  on(actions.liveSensorDataGetInit, () => initial);
  on(actions.stopLive2VA, () => initial);
  // Replaces the whole state and doesn't spread the old one, so a step or result from before is
  // dropped.
  on(actions.liveSensorDataFetchProgress, (_, { live2VAProgressDialogSteps }) => ({
    status: 'PROGRESS',
    live2VAProgressDialogSteps,
  }));
  // Step and list stay, so after a failed upload the status is FETCH_ERROR while `stepId` still
  // names the step that failed.
  on(actions.liveSensorDataFetchError, state => ({ ...state, status: 'FETCH_ERROR' }));
  on(actions.bulkDataFetchStepDone, (state, { doneStepId }) => ({
    ...state,
    status: 'BULK_FETCH_STEP_DONE',
    stepId: doneStepId,
  }));
  on(actions.bulkDataFetchStepFailed, (state, { failedStepId }) => ({
    ...state,
    status: 'BULK_FETCH_STEP_FAILED',
    stepId: failedStepId,
  }));
  on(actions.allBulkDataFetchSuccess, (state, { resultVANavigationParams }) => ({
    ...state,
    status: 'ALL_BULK_FETCH_SUCCESS',
    vaNavigationParams: resultVANavigationParams,
  }));
  on(actions.singleValueDataFetchSuccess, (state, { singleValueSensorData }) => ({
    ...state,
    status: 'SINGLE_VALUE_FETCH_SUCCESS',
    singleValueSensorData,
  }));
});
