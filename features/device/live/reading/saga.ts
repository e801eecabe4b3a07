// A tapped card starts a read, a tick of its polling asks again, and leaving ends it. One at a time, in their order.
import { buffers, type Task } from 'redux-saga';
import { actionChannel, cancel, fork, put, type SagaGenerator, select, take } from 'typed-redux-saga';
import { GET_SINGLE_VALUE_SENSOR_DATA_PROCESS_ID, removeProgressFor, showProgressFor } from '@/core/feedback/progress';
import { showToast, TOAST_LIVE_MODE_OTHER_ERROR } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { ActionOf } from '@/core/sagas/operation';
import { safeSaga } from '@/core/http';
import { sensorDataMap } from '@/core/signal/sensorTables';
import { formattedErrorMessage } from '@/core/utils/errors';
import { VAMasterControllerActions } from '@/features/workflow/va/public';
import { getIsLegacyFW, selectConnection } from '@/framework/ble/public';
import { datapointsToLiveToVASteps } from '../progress/steps';
import type { SensorListItem } from '../sensors/extractSensorListFromProfile';
import { type LiveReadingRequest, PrepareLive2VaActions as actions } from './actions';
import { LastLive2VAStepType } from './constants';
import { getSensorData } from './getSensorData';
import { getBulkDatapoints, isWithoutODR } from './readPlan';
import { sensorDataWatcher, type SensorReadJob } from './sensorDataWatcher';
import { handleInitVAMasterController } from './sourceChoice';

function* refuse(title: string, message: string, toastId?: string) {
  VTBugsnag.notify(`${title}: ${message}`);
  yield* put(showToast(title, message, 'error', undefined, undefined, undefined, toastId));
  yield* put(actions.liveSensorDataFetchError());
}

const forkRead = (job: SensorReadJob) => fork(safeSaga(sensorDataWatcher), job);

const isPolled = ({ isSingleValue, sensor_type }: SensorListItem): boolean =>
  isSingleValue && sensorDataMap.find(({ type }) => type === sensor_type)?.is_polling === true;

function* startPolling(request: LiveReadingRequest) {
  const { clickedSensorListItem: card, pollingHandlerRef: polling } = request;
  yield* put(showProgressFor(GET_SINGLE_VALUE_SENSOR_DATA_PROCESS_ID));
  polling.setIsSensorDataReadSuccess?.(false);
  const intervalMs = sensorDataMap.find(({ type }) => type === card.sensor_type)?.polling_time_ms;
  polling.startSingleValueSensorPolling?.(card, intervalMs);
  const plan = getBulkDatapoints(request.profile, card, request.isTestMode);
  const job = { ...request, steps: [], plan, lastStepType: LastLive2VAStepType.FFMPEG_DECODE };
  const task = yield* forkRead(job);
  yield* put(getSensorData(card.selected_sensor_dpid));
  return task;
}

function* startBulkRead(request: LiveReadingRequest) {
  const { clickedSensorListItem: card, profile, isTestMode } = request;
  if (card.isSingleValue || !(card.odr || isWithoutODR(card)))
    return yield* refuse('Error', 'Selected sensor is not supported in Live mode', TOAST_LIVE_MODE_OTHER_ERROR);
  yield* put(VAMasterControllerActions.resetVAMasterController());
  const { initVAMasterControllerAction, lastLive2VAStepType: lastStepType } = handleInitVAMasterController(
    request.isUserLoggedIn,
    request.isInternetAvailable,
    request.deviceSlug,
    request.provisionState,
    request.cachedDeviceList,
    isTestMode,
  );
  if (!initVAMasterControllerAction) {
    const message = formattedErrorMessage(undefined, 'something went wrong', 'fetching Live mode data from the sensor');
    return yield* refuse('Error', message, TOAST_LIVE_MODE_OTHER_ERROR);
  }
  yield* put(initVAMasterControllerAction);
  const { device } = yield* select(selectConnection);
  const plan = getBulkDatapoints(profile, card, isTestMode);
  const steps = datapointsToLiveToVASteps(plan, lastStepType, getIsLegacyFW(device));
  yield* put(actions.liveSensorDataFetchProgress(steps));
  const task = yield* forkRead({ ...request, steps, plan, lastStepType });
  if (plan[0]) yield* put(getSensorData(plan[0].dpid));
  return task;
}

type Request = ActionOf<
  typeof actions.liveSensorDataGetInit | typeof actions.singleValueSensorPollFetch | typeof actions.stopLive2VA
>;

export function* watchPrepareLive2VASaga(): SagaGenerator<void> {
  const { liveSensorDataGetInit, singleValueSensorPollFetch, stopLive2VA } = actions;
  const requests = yield* actionChannel<Request>(
    [liveSensorDataGetInit.type, singleValueSensorPollFetch.type, stopLive2VA.type],
    buffers.expanding(4),
  );
  let task: Task | undefined;
  let last: LiveReadingRequest | undefined;
  for (;;) {
    const request = yield* take(requests);
    if (request.type === singleValueSensorPollFetch.type) {
      if (!last) {
        yield* refuse('Data fetch failed', 'Unable to fetch data from the selected sensor, please try again');
        continue;
      }
      // A change of the network ends a read; polling goes on, and somebody must take its answers.
      if (!task?.isRunning()) {
        const plan = getBulkDatapoints(last.profile, last.clickedSensorListItem, last.isTestMode);
        task = yield* forkRead({ ...last, steps: [], plan, lastStepType: LastLive2VAStepType.FFMPEG_DECODE });
      }
      yield* put(getSensorData(last.clickedSensorListItem.selected_sensor_dpid));
      continue;
    }
    if (task) yield* cancel(task);
    task = undefined;
    if (!('payload' in request)) {
      yield* put(removeProgressFor(GET_SINGLE_VALUE_SENSOR_DATA_PROCESS_ID));
      continue;
    }
    last = request.payload;
    const isPolling = isPolled(last.clickedSensorListItem);
    task = (yield* isPolling ? startPolling(last) : startBulkRead(last)) ?? undefined;
  }
}
