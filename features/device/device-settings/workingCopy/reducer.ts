// The copy of a sensor's profile that the settings pages change. The saved profile is never touched.
import type { DeviceProfileRecord } from '@/core/records/profile';
import { reducerOf } from '@/core/reducer';
import {
  DeviceProfileDownloadActions,
  ProfileUpdateActions,
  GetDeviceSensorTemplateActions as Templates,
  type SensorTemplate,
  withOwnSettings,
} from '@/features/device/records/public';
import { CurrentNewSensorSettingsActions as Actions } from './actions';
import * as cloud from './cloudRules';
import * as sensors from './sensorRules';

export interface CurrentNewSensorSettingsState {
  newSettings: DeviceProfileRecord | null;
  /** The saved profile that these are a copy of. */
  copied?: DeviceProfileRecord;
  /** What sensors that the device has never used start with. */
  sensorTemplate: readonly SensorTemplate[];
  /** Something was chosen since the profile was copied, even if it was chosen back. */
  isSettingsChanged: boolean;
}

const initial: CurrentNewSensorSettingsState = { newSettings: null, sensorTemplate: [], isSettingsChanged: false };

/** Before the first copy there is nothing to change. */
const edit =
  <A>(change: (profile: DeviceProfileRecord, action: A, templates: readonly SensorTemplate[]) => DeviceProfileRecord) =>
  (state: CurrentNewSensorSettingsState, action: A): CurrentNewSensorSettingsState =>
    state.newSettings
      ? {
          ...state,
          newSettings: change(state.newSettings, action, state.sensorTemplate),
          isSettingsChanged: true,
        }
      : state;

export const currentNewSensorSettingsReducer = reducerOf(initial, on => {
  on([Actions.copySensorSettings, ProfileUpdateActions.copyEditedProfileType], (state, { profile }) => ({
    ...state,
    newSettings: profile,
    copied: profile,
    isSettingsChanged: false,
  }));
  // The profile may be read again while the user edits: unsaved changes are laid over what others have saved.
  on(DeviceProfileDownloadActions.deviceProfileDownloadSuccess, (state, { payload }) => {
    const { newSettings: edited, copied, isSettingsChanged } = state;
    const isEdited = isSettingsChanged && edited && copied;
    const newSettings = isEdited ? withOwnSettings(copied, edited, payload) : payload;
    return { ...state, newSettings, copied: payload };
  });
  // Without this, the next sensor would be shown these settings, and a save would give them to it.
  on(DeviceProfileDownloadActions.resetDeviceProfileDownloadState, state => ({
    ...state,
    newSettings: null,
    copied: undefined,
    isSettingsChanged: false,
  }));
  on(Templates.getDeviceSensorTemplateSuccess, (state, { payload }) => ({
    ...state,
    sensorTemplate: [...state.sensorTemplate, payload],
  }));
  on(Templates.resetGetDeviceSensorTemplateState, state => ({ ...state, sensorTemplate: [] }));

  on(Actions.modifyDaysSettings, edit(cloud.updateDays));
  on(
    Actions.resetDaysSettings,
    edit((profile, { module, settingValue }) => cloud.setDays(profile, module, () => settingValue)),
  );
  on(Actions.modifyOperatingHoursSettings, edit(cloud.updateOperatingHours));
  on(Actions.modifyCUIBatterySettings, edit(cloud.updateBatteryInterval));
  on(Actions.modifyCUIPowerSettings, edit(cloud.updatePowerInterval));

  on(Actions.modifyTemperatureHumidityAirborneSettings, edit(sensors.updateValuesForTempHumidityAirborne));
  on(Actions.modifyAccelerometerEnableNoOfReadings, edit(sensors.updateAccelerometerEnableNoOfReading));
  on(Actions.modifyAccelerometerOtherThanDataPoints, edit(sensors.updateAccelerometerOtherThanDataPoints));
  on(Actions.modifyStructureBorneODRSamplingCount, edit(sensors.modifyStructureBorneODRSamplingCount));
  on(
    Actions.updateDeviceOrientationInProfile,
    edit((profile, { payload }) => sensors.updateDeviceAccOrientation(profile, payload)),
  );
  on(
    Actions.addDeviceSensorInProfile,
    edit((profile, { payload }, templates) => sensors.addAndRemoveSensorFromProfile(profile, payload, templates)),
  );
});
