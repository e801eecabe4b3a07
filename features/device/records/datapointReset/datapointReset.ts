// Sets a value that the cloud computes, such as the used battery charge, back to a given one.
import { httpPatch } from '@/core/api/verbs';
import { reasonOf } from '@/core/sagas/apiErrorToast';
import { change } from '@/core/sagas/cloud';
import { action, type ActionOf, madeBy } from '@/core/sagas/operation';
import type { RootState } from '@/core/store';
import { datapointActions } from '../datapoints/actions';

interface DerivedDatapointReset {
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
const Actions = ResetDatapointActions;

export const ResetDatapointActionTypes = {
  RESET_DATAPOINT_PROGRESS: Actions.resetDatapointProgress.type,
  RESET_DATAPOINT_SUCCESS: Actions.resetDatapointSuccess.type,
  RESET_DATAPOINT_FAILURE: Actions.resetDatapointFailure.type,
  RESET_DATAPOINT_RESET_STATE: Actions.resetDatapointReset.type,
} as const;

/** Also for the upload of battery changes that were noted without network. */
export const callResetDatapointAPI = (
  slug: string,
  deviceId: number | string,
  dpid: number | string,
  reset_value: number,
) => httpPatch(`orgs/${slug}/devices/${deviceId}/derived_datapoints/${dpid}`, { reset_value }, { timeoutMs: 10_000 });

const reset = change({
  asks: Actions.resetDatapointProgress,
  answers: madeBy(
    Actions.resetDatapointSuccess,
    (_answer: unknown, { payload: { slug, deviceId } }: ActionOf<typeof Actions.resetDatapointProgress>) =>
      Actions.resetDatapointSuccess(slug, deviceId),
  ),
  fails: Actions.resetDatapointFailure,
  forgets: Actions.resetDatapointReset,
  send: ({ payload: { slug, deviceId, dpid, resetValue } }) => callResetDatapointAPI(slug, deviceId, dpid, resetValue),
  tries: { count: 3, delay: 1000 },
  done: () => 'Battery status updated successfully',
  tells: reasonOf,
  shownBy: ({ payload: { slug, deviceId, isCallFetchDatapointAfterSuccess } }) =>
    isCallFetchDatapointAfterSuccess ? [datapointActions.fetchDatapoints({ slug, deviceId })] : [],
});

interface ResetDatapointState {
  /** The sensor whose value was reset last. */
  successData?: { slug: string; deviceId: number | string };
}

export const watchResetDatapointSaga = reset.watch;
export const resetDatapointReducer = reset.slice<ResetDatapointState>({}, ({ slug, deviceId }) => ({
  successData: { slug, deviceId },
}));

export const selectResetDatapoint = (state: RootState) => state.features.devices.resetDatapoint;
