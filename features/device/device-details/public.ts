// What other features and the app may use of device details.
export { DeleteDeviceActions, DeleteDeviceActionTypes } from './deletion/actions';
export { DEVICE_DETAILS_ACTIONS, deviceDetailsActions } from './details/actions';
export { getDeviceDetails } from './details/saga';
export { selectDeviceDetails } from './details/selectors';
export { type DeviceTypeRecord, GetDeviceTypeActions, GetDeviceTypeActionTypes } from './deviceTypes/actions';
export {
  ATTACH_FIRMWARE_ACTION_TYPES,
  attachFirmwareActions,
  type FirmwareRecord,
  GetFirmwareListActions,
  GetFirmwareListActionTypes,
} from './firmware/actions';
export { openTestMode } from './openTestMode';
export { REBOOT_DEVICE_ACTION_TYPES, rebootDeviceActions } from './reboot/actions';
export {
  DeviceSettingsAction,
  type DeviceSettingsUpdateRequest,
  UpdateDeviceSettingsActionTypes,
} from './update/actions';
