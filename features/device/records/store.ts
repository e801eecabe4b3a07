// What the store root takes from here: update functions and watchers.
import { all, call } from 'typed-redux-saga';
import {
  watchChartConfigSaga,
  watchDatapointsSagas,
  watchDataSaga,
  watchSetDataSaga,
  watchTopicSaga,
} from './datapoints/saga';
import { watchHistoricalDataSaga } from './historicalData/saga';

export { watchDeleteDeviceSaga } from './deletion/saga';
export { deviceSettingsReducer } from './details/details';
export { watchDeviceDetails } from './details/details';
export { deviceType } from './deviceTypes/reducer';
export { watchDeviceTypeSaga } from './deviceTypes/saga';
export { attachFirmwareReducer, firmwareList } from './firmware/reducers';
export { watchAttachFirmwareSaga, watchFirmwareListSagas } from './firmware/saga';
export { rebootDeviceReducer } from './reboot/reducer';
export { watchRebootDeviceSaga } from './reboot/saga';
export { deviceDetailsUpdateReducer, watchDeviceDetailsUpdateSaga } from './update/update';
export { resetDatapointReducer } from './datapointReset/reducer';
export { watchResetDatapointSaga } from './datapointReset/saga';
export { allODREnabledProfileReducer } from './defaultProfile/reducer';
export { watchAllODREnabledProfileSaga } from './defaultProfile/saga';
export { getNarrowbandReducer } from './narrowbands/reducer';
export { watchGetDeviceNarrowbandListSaga } from './narrowbands/saga';
export { profileDetailsReducer } from './profileDetails/reducer';
export { watchProfileDetailsSagas } from './profileDetails/saga';
export { deviceProfileDownloadReducer, getDeviceProfilesReducer } from './profiles/reducers';
export { watchDeviceProfileDownloadSaga, watchGetDeviceProfilesSaga } from './profiles/saga';
export { watchUpdateProfileSaga } from './profileUpdate/saga';
export { watchGetDeviceSensorTemplateSaga } from './sensorTemplates/saga';
export { datapointReducer } from './datapoints/reducer';
export { historicalReducer } from './historicalData/reducer';
export { rawDatapoints } from './rawDatapoints/reducer';
export { watchRawDatapointListSaga } from './rawDatapoints/saga';

export function* watchDeviceDataSaga() {
  yield* all(
    [
      watchDatapointsSagas,
      watchHistoricalDataSaga,
      watchTopicSaga,
      watchChartConfigSaga,
      watchDataSaga,
      watchSetDataSaga,
    ].map(watcher => call(watcher)),
  );
}
