// What other features and the app may use of device details.
import { action } from '@/core/sagas/operation';

export const GetDeviceTypeActions = {
  getDeviceTypes: action('FEATURES/DEVICE/FETCH_DEVICE_TYPE_PROGRESS', (slug: string) => ({ slug })),
  resetDeviceTypeState: action('FEATURES/DEVICE/FETCH_DEVICE_TYPE_RESET_STATE'),
};

export { openTestMode } from './openTestMode';

export { DeleteDeviceActions } from './deletion/actions';
export { DEVICE_DETAILS_ACTIONS, deviceDetailsActions } from './details/actions';
export { getDeviceDetails } from './details/saga';
export { selectDeviceDetails } from './details/selectors';
export {
  DeviceSettingsAction,
  type DeviceSettingsUpdateRequest,
  UpdateDeviceSettingsActionTypes,
} from './update/actions';
