// What becomes of the recordings once all have come: their energy, the cloud's copy, and the analysis.
import { all, call, delay, put, type SagaGenerator } from 'typed-redux-saga';
import { dateToEpochMs, getAddedDaysDate, nowOrAfter } from '@/core/utils/dates';
import { VAMasterControllerActions } from '@/features/workflow/va/public';
import { calculateTVEFromLiveModeData, type LiveModeTVEData } from '../energy/liveEnergy';
import { cloudPost } from '../progress/steps';
import { type LiveReadingRequest, PrepareLive2VaActions } from './actions';
import { cloudVAProcessTimeMs, frameMs } from './constants';
import { ReadFailure, tellFailure } from './readFailure';
import { type Reading, type ResolvedReading, scaledReadings, toLiveModeSensorData } from './readings';
import { isAnalysedInCloud } from './sourceChoice';
import { ingestLiveBulkData, ingestLiveTVEData, withOneStart } from './upload';

const energyOf = (readings: readonly ResolvedReading[], { profile }: LiveReadingRequest, startUs: number) => {
  try {
    return calculateTVEFromLiveModeData(readings, profile, startUs);
  } catch (cause) {
    throw new ReadFailure({ title: 'Error', message: 'Unable to calculate TVE value', cause, isUpload: true });
  }
};

const uploadFailure = (message: string, cause: unknown) =>
  new ReadFailure({ title: 'Data ingestion failed', message, cause, isUpload: true });

/** The cloud knows the reading before the analysis asks for it. */
function* upload(
  { deviceSlug, deviceId }: LiveReadingRequest,
  readings: readonly ResolvedReading[],
  energy: LiveModeTVEData | null,
) {
  if (!deviceSlug || deviceId == null) {
    const message = 'Received invalid device details, please try again in some time.';
    throw uploadFailure(message, new Error('The sensor has no id'));
  }
  try {
    if (energy && energy.tvePortDpid !== -1) yield* call(ingestLiveTVEData, deviceSlug, deviceId, energy);
    yield* all(ingestLiveBulkData(deviceSlug, deviceId, readings).map(pending => call(() => pending)));
  } catch (error) {
    throw uploadFailure('Failed to upload live mode data to the cloud for VA', error);
  }
  yield* delay(cloudVAProcessTimeMs);
  yield* put(PrepareLive2VaActions.bulkDataFetchStepDone(cloudPost));
}

/** An analysis on the phone doesn't need the cloud's copy: after minutes of reading it must not be lost with it. */
function* keepInCloud(
  request: LiveReadingRequest,
  readings: readonly ResolvedReading[],
  energy: LiveModeTVEData | null,
) {
  try {
    yield* upload(request, readings, energy);
  } catch (error) {
    if (isAnalysedInCloud(request) || !(error instanceof ReadFailure)) throw error;
    yield* tellFailure(error.details);
  }
}

const navigationParams = ({ deviceId }: LiveReadingRequest, startUs: number) => {
  const liveModePointTSms = startUs / 1000;
  const now = new Date();
  return {
    sensorKeys: String(deviceId),
    startts: dateToEpochMs(getAddedDaysDate(now, -30)),
    // A second more, since it is cut down to whole ones.
    endts: dateToEpochMs(new Date(nowOrAfter(liveModePointTSms + 1000))),
    liveModePointTSms,
  };
};

export function* handOver(
  request: LiveReadingRequest,
  gathered: readonly Reading[],
  isForCloud: boolean,
): SagaGenerator<void> {
  const { profile, provisionState, isTestMode } = request;
  let readings = yield* call(scaledReadings, gathered);
  const [first] = readings;
  if (!first) throw new Error('The sensor has no recordings');
  const { start_ts, txn_id } = first.jsonData.data.custom_settings;
  const energy = isTestMode ? null : energyOf(readings, request, start_ts);
  // The energy alone fills a frame on a slow phone: what redraws the screen waits for the next one.
  yield* delay(frameMs);
  if (isForCloud) {
    readings = withOneStart(readings, start_ts, txn_id);
    yield* call(keepInCloud, request, readings, energy);
  }
  const records = toLiveModeSensorData(readings, profile, provisionState);
  yield* put(VAMasterControllerActions.setLiveModeData(records, energy, start_ts));
  yield* put(PrepareLive2VaActions.allBulkDataFetchSuccess(navigationParams(request, start_ts)));
}
