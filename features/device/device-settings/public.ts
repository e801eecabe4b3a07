// What other features and the app may use of the sensor settings.
import { action } from '@/core/sagas/operation';

export enum AllODREnabledProfileStatus {
  INIT,
  FETCHING_DETAILS,
  READY,
  ERROR,
}

export const allODREnabledProfileDetailsActions = {
  allODREnabledProfileDetailsProgress: action('FEATURES/DEVICE-PROFILE/ALL_ODR_ENABLED_PROFILE_PROGRESS'),
};

export { ResetDatapointActions, ResetDatapointActionTypes } from './datapointReset/actions';
export { callResetDatapointAPI } from './datapointReset/saga';
export {
  DeviceProfileDownloadActions,
  DeviceProfileDownloadActionTypes,
  GetDeviceProfilesActions,
  GetDeviceProfilesActionTypes,
} from './profiles/actions';
export { getDeviceProfileByProfileUUID } from './profiles/sagas';
export { selectProfileDownload } from './profiles/selectors';
export { ProfileUpdateActions, ProfileUpdateActionTypes } from './profileUpdate/actions';
export { updateProfile } from './profileUpdate/saga';
