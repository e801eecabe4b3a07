// What other features and the app may use of device details.
import { action } from '@/core/sagas/operation';

export const GetDeviceTypeActions = {
  getDeviceTypes: action('FEATURES/DEVICE/FETCH_DEVICE_TYPE_PROGRESS', (slug: string) => ({ slug })),
  resetDeviceTypeState: action('FEATURES/DEVICE/FETCH_DEVICE_TYPE_RESET_STATE'),
};

export { openTestMode } from './openTestMode';

export { DeleteDeviceActions } from './deletion/actions';
export { deviceDetailsActions } from './details/actions';
export { selectDeviceDetails } from './details/selectors';
