// The types of sensors that the organisation may use.
import { key, resultsOf, text } from '@/core/api/shape';
import { httpGet } from '@/core/api/verbs';
import { serverMessage } from '@/core/utils/serverMessage';
import { question } from '@/core/sagas/cloud';
import { action } from '@/core/sagas/operation';
import { formattedErrorMessage } from '@/core/utils/errors';

export interface DeviceTypeRecord {
  name: string;
  uuid: string;
}

interface DeviceTypes {
  results: readonly DeviceTypeRecord[];
}

export const GetDeviceTypeActions = {
  getDeviceTypes: action('FEATURES/DEVICE/FETCH_DEVICE_TYPE_PROGRESS', (slug: string) => ({ slug })),
  deviceTypeSuccess: action('FEATURES/DEVICE/FETCH_DEVICE_DEVICE_TYPE_SUCCESS', (response: DeviceTypes) => ({
    response,
  })),
  deviceTypeFailure: action('FEATURES/DEVICE/FETCH_DEVICE_DEVICE_TYPE_FAILURE', (error: string) => ({ error })),
  resetDeviceTypeState: action('FEATURES/DEVICE/FETCH_DEVICE_TYPE_RESET_STATE'),
};
const Actions = GetDeviceTypeActions;

export const GetDeviceTypeActionTypes = {
  FETCH_DEVICE_TYPE_PROGRESS: Actions.getDeviceTypes.type,
  FETCH_DEVICE_TYPE_SUCCESS: Actions.deviceTypeSuccess.type,
  FETCH_DEVICE_TYPE_FAILURE: Actions.deviceTypeFailure.type,
  FETCH_DEVICE_TYPE_RESET_STATE: Actions.resetDeviceTypeState.type,
} as const;

const policy = { timeoutMs: 30_000 };

const failureTextOf = (error: unknown) =>
  formattedErrorMessage(
    serverMessage(error),
    'unknown error',
    'fetching device type list',
    'Please re-login or re-open the app.',
  );

const deviceTypes = question({
  asks: Actions.getDeviceTypes,
  answers: Actions.deviceTypeSuccess,
  fails: Actions.deviceTypeFailure,
  forgets: Actions.resetDeviceTypeState,
  send: async ({ slug }) => ({
    results: resultsOf<DeviceTypeRecord>(await httpGet(`orgs/${slug}/device_type`, null, policy), { uuid: key(text) }),
  }),
  tries: { count: 3, delay: 50 },
  spinner: () => Actions.getDeviceTypes.type,
  tells: error => ({ title: 'Device types fetching failed', message: failureTextOf(error) }),
});

interface DeviceTypeState {
  types: readonly DeviceTypeRecord[];
  error?: string;
}

export const watchDeviceTypeSaga = deviceTypes.watch;
export const deviceType = deviceTypes.slice<DeviceTypeState>(
  { types: [] },
  ({ response }) => ({ types: response.results, error: undefined }),
  on =>
    on(Actions.deviceTypeFailure, (state, { error }) =>
      state.status === 'SUCCESS' ? state : { ...state, status: 'ERROR', error },
    ),
);
