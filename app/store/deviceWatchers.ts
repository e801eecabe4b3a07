// Watchers of everything that concerns sensors and machines.
import { modularizedProvisioningSaga, watchWriteModemOTAWrapperSaga } from '@/features/device/add-device/store';
import { deviceListRootSaga } from '@/features/device/assets/store';
import {
  watchGetSensorDashboardSaga,
  watchGetWidgetDataSaga,
  watchLiveDataSubscriptionInitSaga,
} from '@/features/device/device-data/store';
import { watchToldDetails } from '@/features/device/device-details/store';
import {
  watchDeviceDataSaga,
  watchRawDatapointListSaga,
  watchAttachFirmwareSaga,
  watchDeleteDeviceSaga,
  watchDeviceDetails,
  watchDeviceDetailsUpdateSaga,
  watchDeviceTypeSaga,
  watchFirmwareListSagas,
  watchRebootDeviceSaga,
  watchAllODREnabledProfileSaga,
  watchDeviceProfileDownloadSaga,
  watchGetDeviceNarrowbandListSaga,
  watchGetDeviceProfilesSaga,
  watchGetDeviceSensorTemplateSaga,
  watchProfileDetailsSagas,
  watchResetDatapointSaga,
  watchUpdateProfileSaga,
} from '@/features/device/records/store';
import { watchSensorSwitchSaga } from '@/features/device/device-settings/store';
import { watchPrepareLive2VASaga, watchSensorSetupSaga } from '@/features/device/live/store';
import { devicePhotosRootSaga } from '@/features/device/photos/store';
import { watchPowertrainSaga } from '@/features/device/powertrain/store';
import { bleFrameworkRootSaga } from '@/framework/ble/store';
import { sideBySide } from './sideBySide';

export const watchDeviceSaga = sideBySide(
  deviceListRootSaga,
  watchDeviceDetails,
  watchToldDetails,
  watchDeviceDataSaga,
  watchDeviceTypeSaga,
  watchAllODREnabledProfileSaga,
  watchUpdateProfileSaga,
  watchGetDeviceProfilesSaga,
  watchDeviceProfileDownloadSaga,
  watchGetDeviceSensorTemplateSaga,
  watchSensorSwitchSaga,
  watchGetDeviceNarrowbandListSaga,
  watchRebootDeviceSaga,
  watchDeleteDeviceSaga,
  watchDeviceDetailsUpdateSaga,
  watchLiveDataSubscriptionInitSaga,
  watchFirmwareListSagas,
  watchResetDatapointSaga,
  bleFrameworkRootSaga,
  devicePhotosRootSaga,
  watchPowertrainSaga,
  modularizedProvisioningSaga,
  watchRawDatapointListSaga,
  watchWriteModemOTAWrapperSaga,
  watchPrepareLive2VASaga,
  watchSensorSetupSaga,
  watchGetSensorDashboardSaga,
  watchGetWidgetDataSaga,
  watchAttachFirmwareSaga,
  watchProfileDetailsSagas,
);
