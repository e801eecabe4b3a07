// Every edit of the form. A component is named by its place in the list.
import type { DayChoice } from '@/core/records/weekdays';
import { action } from '@/core/sagas/operation';
import type { NewMountpointsType } from '../mountpointMap/actions';
import type { PowertrainMode, PowertrainResponse } from '../types';
import type { NarrowbandRow } from './state';

/**
 * Fields that editMainField stores as they come, without a check or an error text. The key is used
 * directly as the property name in the form state, so a name here must match a field there.
 */
type GroupKey = 'fqdgPath' | 'selectedGroupName' | 'selectedOrgName' | 'selectedGroupId';
/**
 * The name and the two speed ends are checked while they are edited. A change to one speed end
 * also rewrites the error of the other, since the two are judged as a range.
 */
export type MainFieldKey = 'name' | 'rpmMin' | 'rpmMax' | GroupKey;
/**
 * These double as property names of a form component: pickers read asset[name] with them. A
 * further key would need a place in the cascade of form/components.ts; without one, indexOf gives
 * -1 there, and a choice would empty the whole cascade and store nothing.
 */
export type CatalogueKey = 'class' | 'subclass' | 'manufacturer' | 'model';
/**
 * Settings held as a pair of name and value. The two can differ: a saved "Every 2 hr" is shown
 * under the name "Every 2 hrs".
 */
export type OptionSettingKey = 'samplingIntervalBattery' | 'gRange' | 'firmware';
/**
 * Settings made of times and days. The first has a start and an end, the second one hour and
 * minute, so the two do not share a shape beyond their days.
 */
export type ScheduleKey = 'operatingHours' | 'cloudUpdateIntervalBattery';

const prefix = 'FEATURES/DEVICE/POWERTRAIN/';
/**
 * With "as const" the joined text keeps its literal type; a template with a substitution is
 * otherwise typed as a plain string. The narrowband actions share this prefix although their
 * payload names no component, as narrowbands belong to the whole form.
 */
const component = `${prefix}UPDATE_POWERTRAIN_COMPONENT_FORM_` as const;

/**
 * Most creators that change one component take its index first, but modifyComponentFormValues
 * takes it last. The toggles carry a name and not the wanted state, so sending one twice undoes
 * it, and associateName likewise withdraws a pair that is sent again. In
 * updateOperatingHoursAndCUI the types do not tie value to key, so the caller has to pair them:
 * day choices go with 'days', an hour with 'startHour'. The ids of the speed source may come as
 * texts; the form turns them into numbers.
 */
export const PowertrainActions = {
  modifyPowertrainFormValues: action(`${prefix}POWERTRAIN_MODIFY_VALUES`, (key: MainFieldKey, value: string) => ({
    payload: { key, value },
  })),
  modifyComponentFormValues: action(
    `${prefix}COMPONENT_MODIFY_VALUES`,
    (key: CatalogueKey, value: string, componentIndex: number) => ({ payload: { key, value, componentIndex } }),
  ),
  updateOverrideCPM: action(`${prefix}UPDATE_POWERTRAIN_OVERRIDE_CPM`, (overrideCPM: boolean) => ({
    payload: { overrideCPM },
  })),
  updateIsManual: action(`${prefix}UPDATE_POWERTRAIN_IS_MANUAL`, (isManual: boolean) => ({ payload: { isManual } })),
  updateDefaultCPM: action(`${prefix}UPDATE_POWERTRAIN_DEFAULT_CPM`, (defaultCPM: string) => ({
    payload: { defaultCPM },
  })),
  updateCPMDeviceId: action(`${prefix}UPDATE_POWERTRAIN_CPM_DEVICE_ID`, (cpmDeviceId?: number | string | null) => ({
    payload: { cpmDeviceId },
  })),
  updateCPMGlobalDPID: action(
    `${prefix}UPDATE_POWERTRAIN_CPM_GLOBAL_DPID`,
    (cpmGlobalDPID?: number | string | null) => ({ payload: { cpmGlobalDPID } }),
  ),
  updateIsSavePressed: action(`${prefix}UPDATE_POWERTRAIN_IS_SAVE_PRESSED`),
  addAssetToComponent: action(`${prefix}ADD_POWERTRAIN_COMPONENT_FORM`),
  updateComponentName: action(`${component}NAME`, (componentIndex: number, name: string) => ({
    payload: { componentIndex, name },
  })),
  updateComponentSerialNumber: action(`${component}SERIAL_NUMBER`, (componentIndex: number, serialNumber: string) => ({
    payload: { componentIndex, serialNumber },
  })),
  addAllMountpoints: action(
    `${component}ADD_ALL_MOUNTPOINTS`,
    (componentIndex: number, mountpoints: NewMountpointsType[]) => ({ payload: { componentIndex, mountpoints } }),
  ),
  updateMountpointWhileCreatingPT: action(
    `${component}UPDATE_MOUNTPOINTS`,
    (componentIndex: number, mountpoint: NewMountpointsType) => ({ payload: { componentIndex, mountpoint } }),
  ),
  toggleMountpointWhileCreatingPT: action(
    `${component}TOGGLE_MOUNTPOINTS`,
    (componentIndex: number, mountpointName: string) => ({ payload: { componentIndex, mountpointName } }),
  ),
  removeAllMountpoints: action(`${component}REMOVE_ALL_MOUNTPOINTS`, (componentIndex: number) => ({
    payload: { componentIndex },
  })),
  addNarrowbands: action(`${component}ADD_NARROWBANDS`, (narrowbands: NarrowbandRow[], filename: string) => ({
    payload: { narrowbands, filename },
  })),
  removeNarrowband: action(`${component}REMOVE_NARROWBANDS`, (index: number) => ({ payload: { index } })),
  updateIsExpanded: action(`${component}IS_EXPANDED`, (componentIndex: number, isExpanded: boolean) => ({
    payload: { componentIndex, isExpanded },
  })),
  addAllEditMountpoints: action(
    `${component}ADD_ALL_EDIT_MOUNTPOINTS`,
    (componentIndex: number, mountpoints: NewMountpointsType[]) => ({ payload: { componentIndex, mountpoints } }),
  ),
  updateEditMountpoint: action(
    `${component}UPDATE_EDIT_MOUNTPOINTS`,
    (componentIndex: number, currentMountpoint: NewMountpointsType) => ({
      payload: { componentIndex, currentMountpoint },
    }),
  ),
  toggleEditMountpoint: action(
    `${component}TOGGLE_EDIT_MOUNTPOINTS`,
    (componentIndex: number, currentMountpointName: string) => ({ payload: { componentIndex, currentMountpointName } }),
  ),
  associateName: action(
    `${component}ASSOCIATE_NAME_MOUNTPOINTS`,
    (componentIndex: number, mountpointName: string, associateName: string) => ({
      payload: { componentIndex, mountpointName, associateName },
    }),
  ),
  addCurrentMountpoints: action(
    `${component}ADD_ALL_CURRENT_MOUNTPOINTS`,
    (componentIndex: number, currentMountpoints: string[]) => ({ payload: { componentIndex, currentMountpoints } }),
  ),
  removeCurrentMountpoints: action(`${component}REMOVE_ALL_CURRENT_MOUNTPOINTS`, (componentIndex: number) => ({
    payload: { componentIndex },
  })),
  componentFormIsSavePressed: action(
    `${component}IS_SAVE_PRESSED`,
    (componentIndex: number, isSavePressed: boolean) => ({ payload: { componentIndex, isSavePressed } }),
  ),
  setCurrentPowertrain: action(
    `${prefix}UPDATE_POWERTRAIN_SET_CURRENT_POWERTRAIN`,
    (currentPowertrain: PowertrainResponse, mode: PowertrainMode) => ({ payload: { currentPowertrain, mode } }),
  ),
  resetCurrentPowertrain: action(`${prefix}UPDATE_POWERTRAIN_RESET_CURRENT_POWERTRAIN`),
  /** Takes one hour, which joins the chosen ones or leaves them. */
  updateLoggingTimeBattery: action(
    `${prefix}UPDATE_POWERTRAIN_LOGGING_TIME_BATTERY`,
    (loggingIntervalBattery: string) => ({ payload: { loggingIntervalBattery } }),
  ),
  updateSamplingIntervalFirmwareGRange: action(
    `${prefix}UPDATE_POWERTRAIN_SAMPLING_INTERVAL_BATTERY_FIRMWARE_GRANGE`,
    (keyType: OptionSettingKey, name: string, value: string) => ({ payload: { keyType, name, value } }),
  ),
  updateOperatingHoursAndCUI: action(
    `${prefix}UPDATE_POWERTRAIN_OPERATING_HOURS_CUI`,
    (keyType: ScheduleKey, key: 'startHour' | 'endMinute' | 'days', value: string | number | readonly DayChoice[]) => ({
      payload: { keyType, key, value },
    }),
  ),
};
