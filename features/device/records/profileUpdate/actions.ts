import type { DeviceProfileRecord, DeviceProfileUpdateObject } from '@/core/records/profile';
import { action } from '@/core/sagas/operation';

const area = 'FEATURES/DEVICE/DEVICE_DETAILS/SETTINGS/PROFILE_EDITOR/UPDATE';

export const ProfileUpdateActions = {
  updateProfile: action(
    area,
    (slug: string, profileObject: DeviceProfileUpdateObject, profileUUID: string, isSensorSetting: boolean) => ({
      payload: { slug, profileObject, profileUUID, isSensorSetting },
    }),
  ),
  updateProfileSuccess: action(`${area}/SUCCESS`, (payload: DeviceProfileRecord) => ({ payload })),
  updateProfileFailure: action(`${area}/FAILURE`, (error: unknown) => ({ error })),
  /** The working copy becomes what the cloud has saved. */
  copyEditedProfileType: action(`${area}/COPY_PROFILE_FOR_SENSOR_SETTINGS`, (profile: DeviceProfileRecord) => ({
    profile,
  })),
};

export const ProfileUpdateActionTypes = {
  PROFILE_UPDATE: ProfileUpdateActions.updateProfile.type,
  PROFILE_UPDATE_SUCCESS: ProfileUpdateActions.updateProfileSuccess.type,
  PROFILE_UPDATE_FAILURE: ProfileUpdateActions.updateProfileFailure.type,
  COPY_PROFILE_FOR_SENSOR_SETTINGS: ProfileUpdateActions.copyEditedProfileType.type,
} as const;
