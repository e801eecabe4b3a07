// Sets a value that the cloud computes, such as the used battery charge, back to a given one.
import { action } from '@/core/sagas/operation';

export interface DerivedDatapointReset {
  slug: string;
  deviceId: number | string;
  dpid: number | string;
  resetValue: number;
  isCallFetchDatapointAfterSuccess?: boolean;
}

const area = 'FEATURES/DEVICE/ADDITIONAL-SENSORS/DERIVED-DATAPOINTS';

export const ResetDatapointActions = {
  resetDatapointProgress: action(`${area}/RESET_DATAPOINT_PROGRESS`, (payload: DerivedDatapointReset) => ({ payload })),
  resetDatapointSuccess: action(`${area}/RESET_DATAPOINT_SUCCESS`, (slug: string, deviceId: number | string) => ({
    slug,
    deviceId,
  })),
  resetDatapointFailure: action(`${area}/RESET_DATAPOINT_FAILURE`),
  resetDatapointReset: action(`${area}/RESET_DATAPOINT_RESET_STATE`),
};

export const ResetDatapointActionTypes = {
  RESET_DATAPOINT_PROGRESS: ResetDatapointActions.resetDatapointProgress.type,
  RESET_DATAPOINT_SUCCESS: ResetDatapointActions.resetDatapointSuccess.type,
  RESET_DATAPOINT_FAILURE: ResetDatapointActions.resetDatapointFailure.type,
  RESET_DATAPOINT_RESET_STATE: ResetDatapointActions.resetDatapointReset.type,
} as const;
