// The slices of everything that concerns sensors and machines.
import { combineReducers } from 'redux';
import { deviceProvisioning, modemOTA, provisioningModuleReducer } from '@/features/device/add-device/store';
import { assetList } from '@/features/device/assets/store';
import {
  exportDeviceData,
  getSensorDashboardReducer,
  getWidgetDataReducer,
  liveData,
  sensorSettingsReducer,
} from '@/features/device/device-data/store';
import {
  datapointReducer,
  historicalReducer,
  rawDatapoints,
  attachFirmwareReducer,
  deviceDetailsUpdateReducer,
  deviceSettingsReducer,
  deviceType,
  firmwareList,
  rebootDeviceReducer,
  allODREnabledProfileReducer,
  deviceProfileDownloadReducer,
  getDeviceProfilesReducer,
  getNarrowbandReducer,
  profileDetailsReducer,
  resetDatapointReducer,
} from '@/features/device/records/store';
import { currentNewSensorSettingsReducer } from '@/features/device/device-settings/store';
import { prepareLive2VAReducer } from '@/features/device/live/store';
import { devicePhotosReducer } from '@/features/device/photos/store';
import { powertrainController, powertrainReducer, powertrainsScreenReducer } from '@/features/device/powertrain/store';

export const devicesReducer = combineReducers({
  assetList,
  deviceDetails: combineReducers({
    settings: deviceSettingsReducer,
    datapoints: datapointReducer,
    sensorSettings: sensorSettingsReducer,
    historicalData: historicalReducer,
    liveData,
  }),
  deviceType,
  exportDeviceData,
  rebootDeviceReducer,
  deviceProvisioning,
  allODREnabledProfileReducer,
  getDeviceProfiles: getDeviceProfilesReducer,
  deviceProfileDownload: deviceProfileDownloadReducer,
  deviceDetailsUpdate: deviceDetailsUpdateReducer,
  firmwareList,
  liveData,
  devicePhotos: devicePhotosReducer,
  provisioning: provisioningModuleReducer,
  resetDatapoint: resetDatapointReducer,
  powertrain: powertrainReducer,
  powertrainController,
  rawDatapoints,
  narrowbandList: getNarrowbandReducer,
  deviceSettingsController: combineReducers({ currentNewSensorSettings: currentNewSensorSettingsReducer }),
  modemOTA,
  prepareLive2VA: prepareLive2VAReducer,
  sensorDashboard: getSensorDashboardReducer,
  sensorWidgetData: getWidgetDataReducer,
  powertrainsScreen: powertrainsScreenReducer,
  attachFirmware: attachFirmwareReducer,
  profileDetails: profileDetailsReducer,
});
