// Bands of frequencies that are watched on their own, with their four alert levels.
import { due, list, listOf, record, recordOf, text } from '@/core/api/shape';
import { APIServices } from '@/core/api/services';
import { FETCHING_DEVICE_NARROWBAND_LIST_PROCESS_ID } from '@/core/feedback/processIds';
import { httpGet } from '@/core/api/verbs';
import { question } from '@/core/sagas/cloud';
import { action, madeBy } from '@/core/sagas/operation';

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

interface DatapointNarrowbands {
  raw_datapoint_type: string;
  narrowband_config: readonly NarrowbandConfig[];
}

interface OneSensor {
  slug: string;
  deviceId: number | string;
}

const area = 'FEATURES/DEVICE/DEVICE-NARROWBAND';

export const GetDeviceNarrowbandActions = {
  getDeviceNarrowbandList: action(`${area}/GET_DEVICE_NARROWBANDS_LIST_PROGRESS`, (payload: OneSensor) => ({
    payload,
  })),
  getDeviceNarrowbandListSuccess: action(
    `${area}/GET_DEVICE_NARROWBANDS_LIST_SUCCESS`,
    (payload: readonly DatapointNarrowbands[]) => ({ payload }),
  ),
  getDeviceNarrowbandListFailure: action(`${area}/GET_DEVICE_NARROWBANDS_LIST_FAILURE`, (error: unknown) => ({
    error,
  })),
  deviceNarrowbandListReset: action(`${area}/DEVICE_NARROWBANDS_LIST_RESET_STATE`),
};
const Actions = GetDeviceNarrowbandActions;

export const GetDeviceNarrowbandActionTypes = {
  GET_DEVICE_NARROWBANDS_LIST_PROGRESS: Actions.getDeviceNarrowbandList.type,
  GET_DEVICE_NARROWBANDS_LIST_SUCCESS: Actions.getDeviceNarrowbandListSuccess.type,
  GET_DEVICE_NARROWBANDS_LIST_FAILURE: Actions.getDeviceNarrowbandListFailure.type,
  DEVICE_NARROWBANDS_LIST_RESET_STATE: Actions.deviceNarrowbandListReset.type,
} as const;

const bandsOfDatapoint = { narrowband_config: due(list(record({ name: due(text, '') })), []) };

/** By its path alone the request would go to vibration analysis. */
export const getNarrowbands = async ({ slug, deviceId }: OneSensor) => {
  const path = `orgs/${slug}/devices/${deviceId}/device_narrowbands`;
  const answer = await httpGet(path, null, undefined, APIServices.DEVICE);
  return listOf<DatapointNarrowbands>(recordOf<{ narrowbands?: unknown }>(answer, {}).narrowbands, bandsOfDatapoint);
};

const narrowbands = question({
  asks: Actions.getDeviceNarrowbandList,
  answers: Actions.getDeviceNarrowbandListSuccess,
  fails: madeBy(Actions.getDeviceNarrowbandListFailure, (_told: string, _request: unknown, error: unknown) =>
    Actions.getDeviceNarrowbandListFailure(error),
  ),
  forgets: Actions.deviceNarrowbandListReset,
  send: ({ payload }) => getNarrowbands(payload),
  spinner: () => FETCHING_DEVICE_NARROWBAND_LIST_PROCESS_ID,
});

interface NarrowbandState {
  narrowbandList: readonly DatapointNarrowbands[];
  /** The bands of the X axis stand for those of all three. */
  narrowbandConfigList: readonly NarrowbandConfig[];
}

const shownAxis = 'SNS_ACC_X_AXIS';

export const watchGetDeviceNarrowbandListSaga = narrowbands.watch;
export const getNarrowbandReducer = narrowbands.slice<NarrowbandState>(
  { narrowbandList: [], narrowbandConfigList: [] },
  ({ payload }) => ({
    narrowbandList: payload,
    narrowbandConfigList:
      payload.find(({ raw_datapoint_type }) => raw_datapoint_type === shownAxis)?.narrowband_config ?? [],
  }),
);
