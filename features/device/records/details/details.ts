// The record of the sensor on screen.
import { recordOf } from '@/core/api/shape';
import { quickTriesMs, tryAgain } from '@/core/api/retry';
import { httpGet } from '@/core/api/verbs';
import type { DeviceRecord } from '@/core/records/device';
import { deviceShape } from '@/core/records/shapes';
import { reasonOf } from '@/core/sagas/apiErrorToast';
import { question } from '@/core/sagas/cloud';
import { action } from '@/core/sagas/operation';
import { DeviceSettingsAction } from '../update/actions';

interface OneSensor {
  slug: string;
  deviceId: number | string;
}

export const deviceDetailsActions = {
  fetchDeviceDetails: action('FEATURES/DEVICE/DEVICE_DETAILS/FETCH', (slug: string, deviceId: number | string) => ({
    payload: { slug, deviceId },
  })),
  deviceDetailsSuccess: action('FEATURES/DEVICE/DEVICE_DETAILS/FETCH/SUCCESS', (payload: DeviceRecord) => ({
    payload,
  })),
  deviceDetailsFailure: action('FEATURES/DEVICE/DEVICE_DETAILS/FETCH/FAILURE'),
  resetDeviceDetails: action('FEATURES/DEVICE/DEVICE_DETAILS/RESET'),
  /** What a message tells of single sensors: their ids and the fields that changed. */
  deviceDetailsTold: action(
    'FEATURES/DEVICE/DEVICE_DETAILS/TOLD',
    (payload: readonly (Partial<Omit<DeviceRecord, 'id'>> & { id: number | string })[]) => ({ payload }),
  ),
};
const Actions = deviceDetailsActions;

export const DEVICE_DETAILS_ACTIONS = {
  DEVICE_DETAILS: Actions.fetchDeviceDetails.type,
  DEVICE_DETAILS_SUCCESS: Actions.deviceDetailsSuccess.type,
  DEVICE_DETAILS_FAILURE: Actions.deviceDetailsFailure.type,
  RESET_DEVICE_DETAILS: Actions.resetDeviceDetails.type,
} as const;

const tries = { count: 3, withinMs: quickTriesMs };

const readDetails = async ({ slug, deviceId }: OneSensor) => {
  const answer = await httpGet(`orgs/${slug}/devices/${deviceId}`, null, { timeoutMs: 30_000 });
  return recordOf<DeviceRecord>(answer, deviceShape);
};

/** For flows that need a fresh record and leave the open details alone. */
export const getDeviceDetails = (sensor: OneSensor) => tryAgain(tries, () => readDetails(sensor));

const details = question({
  asks: Actions.fetchDeviceDetails,
  answers: Actions.deviceDetailsSuccess,
  fails: Actions.deviceDetailsFailure,
  forgets: Actions.resetDeviceDetails,
  send: ({ payload }) => readDetails(payload),
  tries,
  spinner: () => Actions.fetchDeviceDetails.type,
  tells: reasonOf,
  news: [Actions.deviceDetailsTold],
});

const isSame = (a?: number | string, b?: number | string) => Number(a) === Number(b);

export const watchDeviceDetails = details.watch;
export const deviceSettingsReducer = details.slice<Partial<OneSensor> & { device?: DeviceRecord }>(
  {},
  ({ payload }) => ({ device: payload }),
  on => {
    on(Actions.fetchDeviceDetails, (_, { payload }) => ({ status: 'PROGRESS', ...payload }));
    on(Actions.deviceDetailsTold, (state, { payload }) => {
      const { device } = state;
      const told = device && payload.find(({ id }) => isSame(id, device.id));
      return told ? { ...state, device: { ...device, ...told, id: device.id } } : state;
    });
    on(DeviceSettingsAction.updateDeviceSettingsSuccess, (state, { data: { requestData, responseData } }) =>
      state.status === 'SUCCESS' && state.slug === requestData.slug && isSame(state.deviceId, requestData.id)
        ? { ...state, device: responseData as DeviceRecord | undefined }
        : state,
    );
  },
);
export type DeviceDetailsState = ReturnType<typeof deviceSettingsReducer>;
