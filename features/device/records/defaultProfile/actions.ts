// The published profile with every rate switched on, which live mode gives to a sensor.
import { action } from '@/core/sagas/operation';

export const allODREnabledProfileDetailsActions = {
  allODREnabledProfileDetailsProgress: action('FEATURES/DEVICE-PROFILE/ALL_ODR_ENABLED_PROFILE_PROGRESS'),
  allODREnabledProfileDetailsSuccess: action(
    'FEATURES/DEVICE-PROFILE/ALL_ODR_ENABLED_PROFILE_SUCCESS',
    (payload: object | null) => ({ payload }),
  ),
  allODREnabledProfileDetailsFailure: action(
    'FEATURES/DEVICE-PROFILE/ALL_ODR_ENABLED_PROFILE_FAILURE',
    (payload: unknown) => ({ payload }),
  ),
  resetState: action('FEATURES/DEVICE-PROFILE/ALL_ODR_ENABLED_PROFILE_RESET_STATE', () => ({ payload: false })),
};
