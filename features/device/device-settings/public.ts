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
