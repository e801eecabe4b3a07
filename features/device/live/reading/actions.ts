/*
 * Defines the actions by which a live reading is requested, followed and ended, together with the
 * data they carry. A request travels as one payload, and the sagas that read and hand over the
 * data take what they need from it. Progress comes back as step ids, which must match those of the
 * steps announced before, and a finished reading ends with the parameters for the analysis.
 */
import type { DeviceRecord } from '@/core/records/device';
import { action } from '@/core/sagas/operation';
import type { VANavigationParams } from '@/features/workflow/va/public';
import type { Live2VAProgressStep, StepId } from '../progress/steps';
import type { SensorFormProfile } from '../profile';
import type { SensorListItem } from '../sensors/extractSensorListFromProfile';

const prefix = 'FEATURES/DEVICE/OSCILLISCOPE/PREPARE_LIVE2VA/';

/** What the watcher tells the polling of single values. */
export interface PollingHandle {
  /**
   * Both functions are optional, so a caller must allow for a handle that doesn't have them yet.
   */
  setIsSensorDataReadSuccess?: (isSuccess: boolean) => void;
  startSingleValueSensorPolling?: (card: SensorListItem, intervalMs?: number) => void;
}

/**
 * Holds a handle with functions, so the payload can't be serialised as a whole.
 */
export interface LiveReadingRequest {
  profile: SensorFormProfile;
  clickedSensorListItem: SensorListItem;
  pollingHandlerRef: PollingHandle;
  isUserLoggedIn: boolean;
  /** Empty where the sensor belongs to none of the user's organisations. */
  deviceSlug: string;
  /**
   * Comes as a number or as text: the search in the device list converts it to a number, the
   * analysis gets it as text. The upload fails without it.
   */
  deviceId?: number | string;
  /**
   * Without it the unit never counts as the sensor's own.
   */
  serialNo?: string;
  provisionState?: string;
  /**
   * If the sensor isn't in it, its serial number is asked for, with a wait of up to ten seconds.
   */
  cachedDeviceList?: readonly DeviceRecord[];
  isInternetAvailable: boolean;
  /**
   * Skips the energy calculation, so the analysis gets null for it.
   */
  isTestMode: boolean;
}

export interface SingleValueSensorData {
  sensorDpid: number;
  /**
   * Zero is a real reading. The poller drops a missing value or timestamp and reports it.
   */
  value?: number;
  /** microseconds, by the sensor's clock */
  timestamp?: number;
}

export const PrepareLive2VaActions = {
  liveSensorDataGetInit: action(`${prefix}INIT_LIVE_SENSOR_DATA_GET`, (payload: LiveReadingRequest) => ({ payload })),
  singleValueSensorPollFetch: action(`${prefix}SINGLE_VALUE_SENSOR_POLL_FETCH`),
  stopLive2VA: action(`${prefix}STOP_LIVE2VA`),
  liveSensorDataFetchProgress: action(
    `${prefix}FETCH_PROGRESS`,
    (live2VAProgressDialogSteps: readonly Live2VAProgressStep[]) => ({ live2VAProgressDialogSteps }),
  ),
  liveSensorDataFetchError: action(`${prefix}FETCH_ERROR`),
  bulkDataFetchStepDone: action(`${prefix}BULK_DATA_FETCH_STEP_DONE`, (doneStepId: StepId) => ({ doneStepId })),
  bulkDataFetchStepFailed: action(`${prefix}BULK_DATA_FETCH_STEP_FAILED`, (failedStepId: StepId) => ({
    failedStepId,
  })),
  allBulkDataFetchSuccess: action(
    `${prefix}ALL_BULK_DATA_FETCH_SUCCESS`,
    (resultVANavigationParams: VANavigationParams) => ({ resultVANavigationParams }),
  ),
  singleValueDataFetchSuccess: action(
    `${prefix}SINGLE_VALUE_DATA_FETCH_SUCCESS`,
    (singleValueSensorData: SingleValueSensorData) => ({ singleValueSensorData }),
  ),
};

/**
 * Taken from the creators, so that the two can't drift apart. Some keys are longer than the end of
 * the string they stand for.
 */
export const PrepareLive2VaActionTypes = {
  INIT_LIVE_SENSOR_DATA_GET: PrepareLive2VaActions.liveSensorDataGetInit.type,
  SINGLE_VALUE_SENSOR_POLL_FETCH: PrepareLive2VaActions.singleValueSensorPollFetch.type,
  STOP_LIVE2VA: PrepareLive2VaActions.stopLive2VA.type,
  LIVE_SENSOR_DATA_FETCH_PROGRESS: PrepareLive2VaActions.liveSensorDataFetchProgress.type,
  LIVE_SENSOR_DATA_FETCH_ERROR: PrepareLive2VaActions.liveSensorDataFetchError.type,
  LIVE_SENSOR_DATA_BULK_DATA_FETCH_STEP_DONE: PrepareLive2VaActions.bulkDataFetchStepDone.type,
  LIVE_SENSOR_DATA_BULK_DATA_FETCH_STEP_FAILED: PrepareLive2VaActions.bulkDataFetchStepFailed.type,
  LIVE_SENSOR_DATA_ALL_BULK_DATA_FETCH_SUCCESS: PrepareLive2VaActions.allBulkDataFetchSuccess.type,
  LIVE_SENSOR_DATA_SINGLE_VALUE_DATA_FETCH_SUCCESS: PrepareLive2VaActions.singleValueDataFetchSuccess.type,
} as const;
