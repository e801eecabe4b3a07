// Which option of a sheet is the chosen one, what a press on one does, and when the sheet may close.
import type { StoreAction } from '@/core/reducer';
import { type OptionSettingKey, PowertrainActions as Actions } from '../form/actions';
import type { PowertrainAdditionalSettings, PowertrainState } from '../form/state';
import { PowertrainBottomSheetTypes as Sheets, type SettingKey, type SheetOption } from './control';

const settingFields: Partial<Record<SettingKey, OptionSettingKey>> = {
  sampling_interval_battery: 'samplingIntervalBattery',
  gRange: 'gRange',
  firmware: 'firmware',
};

export interface Choice {
  key: SettingKey;
  option: SheetOption;
  componentIndex?: number;
  mountpoint?: string;
}

export const checkSelectedSetting = (form: PowertrainState, { key, option, componentIndex = -1 }: Choice): boolean => {
  const { label, value } = option;
  const setting = settingFields[key];
  if (setting) {
    // A saved hourly interval reads "Every 1 hr", its option "Every 1 hrs".
    const chosen = form.additionalSettings[setting];
    return chosen.name === label || chosen.value === value;
  }
  const component = form.assets[componentIndex];
  if (key === 'mountpoints_map')
    return component?.mountpoints.value.find(({ name }) => name === value)?.associatedName === label;
  return component?.[key as 'class'].value === label;
};

/** Returns the action for the pressed option. Fields of components store the option's label, not its value. */
export const actionOfPress = ({ key, option, componentIndex, mountpoint }: Choice): StoreAction | undefined => {
  const { label, value } = option;
  const setting = settingFields[key];
  if (setting) return Actions.updateSamplingIntervalFirmwareGRange(setting, label, value);
  if (componentIndex === undefined) return undefined;
  if (key === 'mountpoints_map')
    return mountpoint ? Actions.associateName(componentIndex, mountpoint, label) : undefined;
  return Actions.modifyComponentFormValues(key as 'class', label, componentIndex);
};

const hasDay = ({ days }: { days: readonly { isSelected: boolean }[] }) => days.some(({ isSelected }) => isSelected);

/** A sheet stays open while what was chosen in it can't work. */
export const isSheetCloseable = (id: Sheets, settings: PowertrainAdditionalSettings): boolean => {
  const { loggingIntervalBattery, cloudUpdateIntervalBattery, operatingHours } = settings;
  if (id === Sheets.LOGGING_TIME_BATTERY_HR) return loggingIntervalBattery.length > 0;
  if (id === Sheets.CLOUD_UPDATE_INTERVAL) return hasDay(cloudUpdateIntervalBattery);
  return id !== Sheets.OPERATING_HOURS || (hasDay(operatingHours) && operatingHours.end > operatingHours.start);
};
