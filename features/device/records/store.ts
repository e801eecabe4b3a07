// What the store root takes from here: update functions and watchers.
import { all, call } from 'typed-redux-saga';
import { chartConfig, chartConfigSaving } from './datapoints/chartConfig';
import { datapoints } from './datapoints/datapoints';
import { topicClosing, topics } from './datapoints/topics';
import { period, valueSending } from './datapoints/values';
import { deletion } from './deletion/deletion';
import { watchHistoricalDataSaga } from './historicalData/historicalData';

export { deviceSettingsReducer, watchDeviceDetails } from './details/details';
export { deviceType, watchDeviceTypeSaga } from './deviceTypes/deviceTypes';
export {
  attachFirmwareReducer,
  firmwareList,
  watchAttachFirmwareSaga,
  watchFirmwareListSagas,
} from './firmware/firmware';
export { rebootDeviceReducer, watchRebootDeviceSaga } from './reboot/reboot';
export { deviceDetailsUpdateReducer, watchDeviceDetailsUpdateSaga } from './update/update';
export { resetDatapointReducer, watchResetDatapointSaga } from './datapointReset/datapointReset';
export { allODREnabledProfileReducer, watchAllODREnabledProfileSaga } from './defaultProfile/defaultProfile';
export { getNarrowbandReducer, watchGetDeviceNarrowbandListSaga } from './narrowbands/narrowbands';
export { profileDetailsReducer, watchProfileDetailsSagas } from './profileDetails/profileDetails';
export {
  deviceProfileDownloadReducer,
  getDeviceProfilesReducer,
  watchDeviceProfileDownloadSaga,
  watchGetDeviceProfilesSaga,
} from './profiles/profiles';
export { watchUpdateProfileSaga } from './profileUpdate/profileUpdate';
export { watchGetDeviceSensorTemplateSaga } from './sensorTemplates/sensorTemplates';
export { datapointReducer } from './datapoints/reducer';
export { historicalReducer } from './historicalData/historicalData';
export { rawDatapoints, watchRawDatapointListSaga } from './rawDatapoints/rawDatapoints';

export const watchDeleteDeviceSaga = deletion.watch;

export function* watchDeviceDataSaga() {
  const ofDatapoints = [datapoints, topics, topicClosing, chartConfig, chartConfigSaving, period, valueSending];
  yield* all([...ofDatapoints.map(({ watch }) => watch), watchHistoricalDataSaga].map(watch => call(watch)));
}
