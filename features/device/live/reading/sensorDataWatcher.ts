// Takes the sensor's answers: single values go to their card, recordings are gathered and handed to the analysis.
import { buffers } from 'redux-saga';
import { actionChannel, all, call, delay, put, type SagaGenerator, take } from 'typed-redux-saga';
import { GET_SINGLE_VALUE_SENSOR_DATA_PROCESS_ID, removeProgressFor } from '@/core/feedback/progress';
import { showToast, TOAST_LIVE_MODE_OTHER_ERROR, TOAST_LIVE_MODE_RW_TIMEOUT } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { ActionOf } from '@/core/sagas/operation';
import { getTempCtoF } from '@/core/signal/units';
import { dateToEpochMs, getAddedDaysDate } from '@/core/utils/dates';
import { VAMasterControllerActions } from '@/features/workflow/va/public';
import { D2M, type ReadWriteError, ReadWriteWrapperActions, ReadWriteWrapperErrorCodes } from '@/framework/ble/public';
import { defaultValueToIgnore } from '../polling/constants';
import type { SensorListItem } from '../sensors/extractSensorListFromProfile';
import { calculateTVEFromLiveModeData, type LiveModeTVEData } from '../energy/liveEnergy';
import { cloudPost, getPrevLive2VAStepIdFromFetchIndex, type Live2VAProgressStep } from '../progress/steps';
import { type LiveReadingRequest, PrepareLive2VaActions } from './actions';
import { backToBackFetchingRWCooldownTimeMs, cloudVAProcessTimeMs, LastLive2VAStepType } from './constants';
import { getSensorData } from './getSensorData';
import type { LiveBulkDatapoint } from './readPlan';
import {
  getMultipliedLiveModeSingleAxisData,
  getResolvedLiveModeSensorReadData,
  type Reading,
  type ReadingDocument,
  type ResolvedReading,
  toLiveModeSensorData,
} from './readings';
import { ingestLiveBulkData, ingestLiveTVEData, withOneStart } from './upload';

/**
 * What the watcher needs beside the pressed card's request. `steps` is empty for a single value,
 * and `plan` lists the recordings in the order in which they are asked for. `lastStepType` decides
 * whether they are uploaded before the analysis.
 */
export interface SensorReadJob extends LiveReadingRequest {
  steps: readonly Live2VAProgressStep[];
  plan: readonly LiveBulkDatapoint[];
  lastStepType: LastLive2VAStepType;
}

const { readWrapperData, readWrapperError, writeWrapperError } = ReadWriteWrapperActions;
type Answer = ActionOf<typeof readWrapperData | typeof readWrapperError | typeof writeWrapperError>;

const tryLater = 'Please try again after 10 minutes';

/** Says why a read has ended, and ends it. */
function* fail(title: string, message: string, error?: unknown, toastId?: string) {
  // Without an error there is no crash report, just the toast; a timeout uses this.
  if (error) VTBugsnag.notify(`${title}: ${message}`, error);
  yield* put(removeProgressFor(GET_SINGLE_VALUE_SENSOR_DATA_PROCESS_ID));
  yield* put(showToast(title, message, 'error', undefined, undefined, undefined, toastId));
  yield* put(PrepareLive2VaActions.liveSensorDataFetchError());
}

function* failRead(error: ReadWriteError | Error) {
  // The timeout is told by its code. It gets advice of its own and no crash report, while other
  // errors are reported along with the toast.
  if (error === ReadWriteWrapperErrorCodes.READ_TIMEOUT) {
    const message = `This might happen if the sensor is still being configured with the cloud. ${tryLater}.`;
    yield* fail('Sensor data request timed out', message, undefined, TOAST_LIVE_MODE_RW_TIMEOUT);
    return;
  }
  const message = `Received invalid data from the device. ${tryLater}`;
  yield* fail('Sensor data read failure', message, error, TOAST_LIVE_MODE_OTHER_ERROR);
}

/** The sign for "no value" is no temperature. */
const isTemperature = (value: number, { name, datapoint_type }: SensorListItem): boolean =>
  value !== defaultValueToIgnore && (/temperature/i.test(name) || datapoint_type.includes('SNS_TEMP_'));

function* handleSingleValue({ clickedSensorListItem: card }: SensorReadJob, { data }: ReadingDocument) {
  // Anything but a number, such as null, becomes undefined, and the card is still told that an
  // answer came.
  const told = typeof data.value === 'number' ? data.value : undefined;
  // 25 on a temperature card becomes 77. The sign for "no value" stays as it is, since a converted
  // one would no longer be recognised.
  const value = told !== undefined && isTemperature(told, card) ? getTempCtoF(told) : told;
  const single = { sensorDpid: card.selected_sensor_dpid, value, timestamp: data.ts };
  yield* put(PrepareLive2VaActions.singleValueDataFetchSuccess(single));
  yield* put(removeProgressFor(GET_SINGLE_VALUE_SENSOR_DATA_PROCESS_ID));
}

const scaled = ({ jsonData, otherData }: ResolvedReading): ResolvedReading => ({
  jsonData,
  otherData: getMultipliedLiveModeSingleAxisData(otherData, jsonData.data.custom_settings.multiplier),
});

/** The cloud knows the reading before the analysis asks for it. */
function* upload(job: SensorReadJob, readings: readonly ResolvedReading[], energy: LiveModeTVEData | null) {
  // Callers must have checked slug and id, as the assertions below rely on it.
  const { deviceSlug, deviceId } = job;
  // A port dpid of -1 means that there is no energy to send. Otherwise the energy goes first, and
  // if that fails no recording is sent.
  if (energy && energy.tvePortDpid !== -1) yield* call(ingestLiveTVEData, deviceSlug, deviceId!, energy);
  // Waits for all the uploads together; the first to fail ends the wait and throws to `handOver`.
  yield* all(ingestLiveBulkData(deviceSlug, deviceId!, readings).map(pending => call(() => pending)));
  // The step counts as done only after this pause, which gives the cloud time to process what it
  // received.
  yield* delay(cloudVAProcessTimeMs);
  yield* put(PrepareLive2VaActions.bulkDataFetchStepDone(cloudPost));
}

/**
 * `startUs` is in microseconds and the analysis takes milliseconds: 2 000 000 becomes 2000.
 */
const navigationParams = ({ deviceId }: SensorReadJob, startUs: number) => {
  const now = new Date();
  return {
    sensorKeys: String(deviceId),
    startts: dateToEpochMs(getAddedDaysDate(now, -30)),
    endts: dateToEpochMs(now),
    liveModePointTSms: startUs / 1000,
  };
};

function* failUpload(title: string, message: string, error: unknown) {
  // The step is marked first because `fail` sets the final status. The other way round, the read
  // would be left as BULK_FETCH_STEP_FAILED and not as FETCH_ERROR.
  yield* put(PrepareLive2VaActions.bulkDataFetchStepFailed(cloudPost));
  yield* fail(title, message, error);
}

/**
 * Title and message in the order of `fail`'s parameters, so that both can be spread into the call.
 */
const processingFailed = [
  'Data processing failed',
  'Failed to process the data fetched from the sensor for VA',
] as const;

/**
 * Turns the gathered recordings into the analysis data: scale, compute the energy, upload if the
 * job asks for it, then hand over. Each failure returns at once after telling the user, so the
 * success at the end is never sent for a read that failed. At least one recording is required, as
 * the first gives the start and transaction.
 */
function* handOver(job: SensorReadJob, gathered: readonly Reading[]): SagaGenerator<void> {
  let readings: ResolvedReading[];
  try {
    readings = (yield* call(getResolvedLiveModeSensorReadData, gathered)).map(scaled);
  } catch (error) {
    return yield* fail(...processingFailed, error);
  }
  const { start_ts, txn_id } = readings[0]!.jsonData.data.custom_settings;
  let energy: LiveModeTVEData | null = null;
  try {
    // Test mode computes no energy, and the analysis then gets null.
    if (!job.isTestMode) energy = calculateTVEFromLiveModeData(readings, job.profile, start_ts);
  } catch (error) {
    return yield* failUpload('Error', 'Unable to calculate TVE value', error);
  }
  if (job.lastStepType === LastLive2VAStepType.DATA_INGESTION) {
    // Comparing with null catches undefined as well but lets an id of 0 through, while an empty
    // slug is refused.
    if (!job.deviceSlug || job.deviceId == null) {
      const message = 'Received invalid device details, please try again in some time.';
      return yield* failUpload('Data ingestion failed', message, new Error('The sensor has no id'));
    }
    // Start and transaction of the first recording are passed for all of them, so that the cloud
    // can take them as one event.
    readings = withOneStart(readings, start_ts, txn_id);
    try {
      yield* upload(job, readings, energy);
    } catch (error) {
      return yield* failUpload('Data ingestion failed', 'Failed to upload live mode data to the cloud for VA', error);
    }
  }
  try {
    // Throws when a recording's dpid isn't in the profile, which is why it stands inside the try.
    const records = toLiveModeSensorData(readings, job.profile, job.provisionState);
    // The data must be in place before the success below is told, since that carries the
    // parameters for opening the analysis.
    yield* put(VAMasterControllerActions.setLiveModeData(records, energy, start_ts));
  } catch (error) {
    return yield* fail(...processingFailed, error);
  }
  yield* put(PrepareLive2VaActions.allBulkDataFetchSuccess(navigationParams(job, start_ts)));
}

/** Answers come one at a time: each recording's answer asks for the next one. */
export function* sensorDataWatcher(job: SensorReadJob): SagaGenerator<void> {
  // Answers that arrive during a pause or a handover wait in the channel and aren't lost. The loop
  // has no exit of its own and runs until its task is cancelled.
  const answers = yield* actionChannel<Answer>(
    [readWrapperData.type, readWrapperError.type, writeWrapperError.type],
    buffers.expanding(4),
  );
  const gathered: Reading[] = [];
  for (;;) {
    const answer = yield* take(answers);
    // Only an answer with data goes further; the two error actions carry an `error` in its place.
    if (!('data' in answer)) {
      yield* failRead(answer.error);
      continue;
    }
    const { jsonData, otherData } = answer.data;
    if (jsonData?.response_type !== D2M.sensorData) {
      yield* failRead(new Error(`Answered with ${jsonData?.response_type}`));
    } else if (!jsonData.data || (!otherData && job.steps.length > 0)) {
      // A recording without samples is a failure, but for a single value, whose job has no steps,
      // missing samples are normal.
      const message = `Received empty sensor data from the device. ${tryLater}`;
      yield* fail('Sensor data read failure', message, new Error('No data'), TOAST_LIVE_MODE_OTHER_ERROR);
    } else if (!otherData) {
      yield* handleSingleValue(job, jsonData as ReadingDocument);
    } else {
      gathered.push({ jsonData: jsonData as ReadingDocument, otherData });
      // Counted after the push, so the first recording asks with 1 and not with 0.
      const stepId = getPrevLive2VAStepIdFromFetchIndex(job.steps, gathered.length);
      if (gathered.length <= job.plan.length && stepId !== undefined)
        yield* put(PrepareLive2VaActions.bulkDataFetchStepDone(stepId));
      // The number of gathered recordings is also the index of the next one. With three planned,
      // the first answer leads to `plan[1]` and the third to `plan[3]`, which doesn't exist, so
      // the handover begins. `plan[0]` must have been asked for by whoever started the read.
      const next = job.plan[gathered.length];
      if (next) {
        // The sensor gets a pause between two recordings before it is asked again.
        yield* delay(backToBackFetchingRWCooldownTimeMs);
        yield* put(getSensorData(next.dpid));
      } else {
        yield* handOver(job, gathered);
      }
    }
  }
}
