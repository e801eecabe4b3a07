// Bands of frequencies that are watched on their own, with their four alert levels.
import { action } from '@/core/sagas/operation';

export const NBAlertLevelType = {
  alert_low: 'alert_low',
  alert_warn: 'alert_warn',
  alert_error: 'alert_error',
  alert_fatal: 'alert_fatal',
} as const;

export type NarrowbandAlerts = { [level in keyof typeof NBAlertLevelType]?: number | null };

export interface NarrowbandConfig {
  /** Ends in a comma, a blank and the letter of the axis. */
  name: string;
  /** In orders of the running speed. */
  cfmin?: number | null;
  cfmax?: number | null;
  /** In Hz. */
  fmin?: number | null;
  fmax?: number | null;
  alerts?: NarrowbandAlerts | null;
  source?: string;
}

export interface DatapointNarrowbands {
  raw_datapoint_type: string;
  narrowband_config: readonly NarrowbandConfig[];
}

const area = 'FEATURES/DEVICE/DEVICE-NARROWBAND';

export const GetDeviceNarrowbandActions = {
  getDeviceNarrowbandList: action(
    `${area}/GET_DEVICE_NARROWBANDS_LIST_PROGRESS`,
    (payload: { slug: string; deviceId: number | string }) => ({ payload }),
  ),
  getDeviceNarrowbandListSuccess: action(
    `${area}/GET_DEVICE_NARROWBANDS_LIST_SUCCESS`,
    (payload: readonly DatapointNarrowbands[]) => ({ payload }),
  ),
  getDeviceNarrowbandListFailure: action(`${area}/GET_DEVICE_NARROWBANDS_LIST_FAILURE`, (error: unknown) => ({
    error,
  })),
  deviceNarrowbandListReset: action(`${area}/DEVICE_NARROWBANDS_LIST_RESET_STATE`),
};

export const GetDeviceNarrowbandActionTypes = {
  GET_DEVICE_NARROWBANDS_LIST_PROGRESS: GetDeviceNarrowbandActions.getDeviceNarrowbandList.type,
  GET_DEVICE_NARROWBANDS_LIST_SUCCESS: GetDeviceNarrowbandActions.getDeviceNarrowbandListSuccess.type,
  GET_DEVICE_NARROWBANDS_LIST_FAILURE: GetDeviceNarrowbandActions.getDeviceNarrowbandListFailure.type,
  DEVICE_NARROWBANDS_LIST_RESET_STATE: GetDeviceNarrowbandActions.deviceNarrowbandListReset.type,
} as const;
