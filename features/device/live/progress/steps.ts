// The steps of reading a whole sensor, and how long each should take.
import { isWithoutODR, type LiveBulkDatapoint } from '../reading/readPlan';
import {
  backToBackFetchingRWCooldownTimeMs,
  cloudVAProcessTimeMs,
  ffmpegDecodeTimeSeconds,
  LastLive2VAStepType,
  liveDataIngestionEstTimeMs,
  liveDataIngestionRetries,
  liveDataIngestionRetryDelay,
  liveDataIngestionTimeout,
  sensorDataReadTimeoutMs,
  tveUploadEstTimeMs,
} from '../reading/constants';

/**
 * A string, so it can't collide with the numeric ids of the readings.
 */
export const cloudPost = 'cloud_post';
/** The id of a reading's step is the number of readings that have arrived when it is done. */
export type StepId = number | typeof cloudPost;
/**
 * A step goes from INIT through PROGRESS to SUCCESS. One that outlasts its estimate becomes
 * RETRYING, and ERROR once its timeout has passed too.
 */
export type StepStatus = 'INIT' | 'PROGRESS' | 'SUCCESS' | 'RETRYING' | 'ERROR';

export interface Live2VAProgressStep {
  id: StepId;
  text: string;
  /**
   * Grows by the timeout when the step goes into RETRYING, and the time left and the total grow
   * with it.
   */
  estTimeSeconds: number;
  /** How much longer it may take before it counts as failed. */
  timeoutSeconds: number;
  status: StepStatus;
}

/**
 * Keyed by sampling frequency and used for new firmware. A rate that isn't listed adds no seconds.
 */
const requestSeconds: Readonly<Record<number, number>> = { 80_000: 4, 25_600: 12, 3200: 11, 800: 10, 100: 9 };

export const getLive2VATimeEstFactors = (isLegacyFW: boolean, axisCount: number, samplingFrequency: number) =>
  isLegacyFW
    ? { axisTimeEstMultiplier: 1, sensorDataRWDelayEstMs: 10_000, firstSensorDataRWAdditionalDelayEstMs: 5000 }
    : {
        // New firmware records the axes of one rate together.
        axisTimeEstMultiplier: 1 / axisCount,
        sensorDataRWDelayEstMs: 1000 * (requestSeconds[samplingFrequency] ?? 0),
        firstSensorDataRWAdditionalDelayEstMs: 0,
      };

interface Group extends Pick<LiveBulkDatapoint, 'name' | 'samplesCount' | 'samplingFrequency'> {
  key: string | number;
  axisCount: number;
}

/**
 * Makes one group for each rate, or for each type where there is no rate. The Map keeps the order
 * in which the keys first appear in the plan, and the steps follow it.
 */
const getDatapointsDetailMap = (plan: readonly LiveBulkDatapoint[]): Group[] => {
  const groups = new Map<string | number, Group>();
  for (const datapoint of plan) {
    const key = isWithoutODR(datapoint) ? datapoint.datapoint_type : datapoint.odr;
    if (!key) continue;
    const { name, samplesCount, samplingFrequency, axisIndex } = datapoint;
    const group = groups.get(key) ?? {
      name,
      samplesCount,
      samplingFrequency,
      key,
      axisCount: 0,
    };
    // The highest axisIndex serves as the count, so indices must start at 1: 1, 2 and 3 give three
    // axes.
    groups.set(key, { ...group, axisCount: Math.max(group.axisCount, axisIndex) });
  }
  return [...groups.values()];
};

const labelOf = ({ key, name }: Group) => {
  if (typeof key === 'number') return `${key} Hz accel.`;
  return /mic/i.test(key) ? `${name} mic.` : name;
};

/**
 * With the present constants the estimate is 2 + 12 + 4 = 18 s, and the timeout 2 × (20 + 0.5) =
 * 41 s.
 */
const uploadStep: Live2VAProgressStep = {
  id: cloudPost,
  text: 'Uploading sensor data to cloud for VA',
  estTimeSeconds: (tveUploadEstTimeMs + liveDataIngestionEstTimeMs + cloudVAProcessTimeMs) / 1000,
  timeoutSeconds: (liveDataIngestionRetries * (liveDataIngestionTimeout + liveDataIngestionRetryDelay)) / 1000,
  status: 'INIT',
};

export const datapointsToLiveToVASteps = (
  plan: readonly LiveBulkDatapoint[],
  lastStepType: LastLive2VAStepType,
  isLegacyFW: boolean,
): Live2VAProgressStep[] => {
  // Runs on across the groups: three axes followed by one give the ids 3 and 4.
  let id = 0;
  const steps = getDatapointsDetailMap(plan).map((group, index): Live2VAProgressStep => {
    const { axisCount, samplesCount, samplingFrequency } = group;
    const factors = getLive2VATimeEstFactors(isLegacyFW, axisCount, samplingFrequency);
    // Three axes of 6400 samples at 3200 Hz take 6 s on legacy firmware, where they add up, and 2
    // s on new firmware, where the multiplier of 1/3 cancels the axis count.
    const recordingSeconds = ((axisCount * samplesCount) / samplingFrequency) * factors.axisTimeEstMultiplier;
    // The first reading has no request before it to cool down from, but legacy firmware needs 5 s
    // more for it.
    const pauseMs = index === 0 ? factors.firstSensorDataRWAdditionalDelayEstMs : backToBackFetchingRWCooldownTimeMs;
    const decodeSeconds =
      isLegacyFW && lastStepType === LastLive2VAStepType.FFMPEG_DECODE ? ffmpegDecodeTimeSeconds : 0;
    id += axisCount;
    return {
      id,
      text: `Fetching ${labelOf(group)} data`,
      estTimeSeconds: recordingSeconds + (factors.sensorDataRWDelayEstMs + pauseMs) / 1000 + decodeSeconds,
      timeoutSeconds: sensorDataReadTimeoutMs / 1000,
      status: index === 0 ? 'PROGRESS' : 'INIT',
    };
  });
  return lastStepType === LastLive2VAStepType.DATA_INGESTION ? [...steps, uploadStep] : steps;
};

/**
 * Finds the step that is complete once this many readings have arrived. With the ids 3 and 4, a
 * count of 2 gives undefined, because the first group still lacks an axis.
 */
export const getPrevLive2VAStepIdFromFetchIndex = (
  steps: readonly Live2VAProgressStep[],
  fetchCount: number,
): StepId | undefined => steps.find(({ id }) => id !== cloudPost && id === fetchCount)?.id;
