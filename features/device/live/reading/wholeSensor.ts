// Reads all recordings of a sensor one after another, and hands them to the analysis.
import { call, delay, put, type SagaGenerator } from 'typed-redux-saga';
import { toast, TOAST_LIVE_MODE_OTHER_ERROR } from '@/core/feedback/toasts';
import { selectState } from '@/core/store';
import { formattedErrorMessage } from '@/core/utils/errors';
import { VAMasterControllerActions } from '@/features/workflow/va/public';
import { getIsLegacyFW, selectConnection } from '@/framework/ble/public';
import { datapointsToLiveToVASteps, getPrevLive2VAStepIdFromFetchIndex } from '../progress/steps';
import { type LiveReadingRequest, PrepareLive2VaActions } from './actions';
import { backToBackFetchingRWCooldownTimeMs, LastLive2VAStepType } from './constants';
import { handOver } from './handOver';
import { readRecording } from './readDatapoint';
import { isOwnUnit } from './ownUnit';
import { ReadFailure } from './readFailure';
import type { Reading } from './readings';
import { getBulkDatapoints, isWithoutODR } from './readPlan';
import { handleInitVAMasterController } from './sourceChoice';

/**
 * Shown by chooseSource when the cloud would have taken the readings, but isOwnUnit says no.
 */
const otherUnit = {
  title: 'Live data only',
  message: 'The cloud knows this sensor by another unit, so these readings are not added to its history.',
  kind: 'info',
} as const;

/**
 * Only builds the failure; the callers throw it. The same message serves as the toast text and as
 * the cause.
 */
const refusal = (message: string) =>
  new ReadFailure({ title: 'Error', message, toastId: TOAST_LIVE_MODE_OTHER_ERROR, cause: new Error(message) });

/**
 * Gives the source for this read, after asking whether the cloud's unit and the connected one
 * match. It may decide twice: once on the request as it came, and once on a changed copy.
 */
function* chooseSource(request: LiveReadingRequest) {
  const choice = handleInitVAMasterController(request);
  // The order matters: isOwnUnit is asked only if the readings would go to the cloud, so other
  // reads don't wait for it.
  if (choice.lastLive2VAStepType !== LastLive2VAStepType.DATA_INGESTION || (yield* call(isOwnUnit, request)))
    return choice;
  yield* put(toast(otherUnit));
  // The slug is changed only in this copy. The caller's request stays as it was and is the one
  // that handOver gets later.
  return handleInitVAMasterController({ ...request, deviceSlug: '' });
}

/** Tells the analysis where its data will come from, and gives how the read ends. */
function* prepareAnalysis(request: LiveReadingRequest) {
  // The reset must come before the start action below, or it would undo what that one set up. When
  // no start action follows, the analysis is left reset.
  yield* put(VAMasterControllerActions.resetVAMasterController());
  const { initVAMasterControllerAction, lastLive2VAStepType } = yield* call(chooseSource, request);
  // There is no action when the provision state is neither 'provisioned' nor 'unprovisioned'. The
  // read then ends before any recording is fetched.
  if (!initVAMasterControllerAction)
    throw refusal(formattedErrorMessage(undefined, 'something went wrong', 'fetching Live mode data from the sensor'));
  yield* put(initVAMasterControllerAction);
  return lastLive2VAStepType;
}

/**
 * Checks the card, prepares the analysis, then reads the planned datapoints strictly in turn. A
 * failed recording throws out of the loop, so handOver gets either the full list or nothing.
 */
export function* readWholeSensor(request: LiveReadingRequest): SagaGenerator<void> {
  const { clickedSensorListItem: card, profile, isTestMode } = request;
  // A rate of 0 counts as none, so a bulk card without a rate passes only if isWithoutODR accepts
  // it.
  if (card.isSingleValue || !(card.odr || isWithoutODR(card)))
    throw refusal('Selected sensor is not supported in Live mode');
  const lastStepType = yield* call(prepareAnalysis, request);
  const { device } = yield* selectState(selectConnection);
  const plan = getBulkDatapoints(profile, card, isTestMode);
  const steps = datapointsToLiveToVASteps(plan, lastStepType, getIsLegacyFW(device));
  yield* put(PrepareLive2VaActions.liveSensorDataFetchProgress(steps));
  const readings: Reading[] = [];
  for (const { dpid } of plan) {
    // The pause lies only between recordings: three datapoints have two pauses, and none before
    // the first or after the last.
    if (readings.length > 0) yield* delay(backToBackFetchingRWCooldownTimeMs);
    readings.push(yield* call(readRecording, dpid));
    // The count is taken after the push, so it is 1 once the first recording has arrived. Not
    // every count must have a step; undefined sends nothing.
    const doneStep = getPrevLive2VAStepIdFromFetchIndex(steps, readings.length);
    if (doneStep !== undefined) yield* put(PrepareLive2VaActions.bulkDataFetchStepDone(doneStep));
  }
  yield* call(handOver, request, readings, lastStepType === LastLive2VAStepType.DATA_INGESTION);
}
