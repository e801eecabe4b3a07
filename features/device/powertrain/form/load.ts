// Fills the form from a saved powertrain, to edit it or to start another one like it.
import { daysOfWeek, type DayChoice } from '@/core/records/weekdays';
import { every1Hr, sameAsPower } from '@/features/device/device-settings/public';
import type { PowertrainAsset, PowertrainMode, PowertrainProfile, PowertrainResponse } from '../types';
import { isSource } from './fieldRules';
import type { PowertrainAdditionalSettings, PowertrainFormAsset, PowertrainState } from './state';

/**
 * String() lets one test serve plain texts and lists: a list with a single entry turns into that
 * entry, while a longer one is joined with commas and does not match.
 */
export const followsPower = (value: unknown): boolean => String(value) === sameAsPower.value;

/**
 * Goes through the whole week instead of the saved days, so the days left out appear as unselected
 * and the order is that of daysOfWeek.
 */
const choicesOf = (days: readonly string[]): DayChoice[] =>
  daysOfWeek.map(name => ({ name, isSelected: days.includes(name) }));

/**
 * Two digits from 00 to 23 and no minutes: "03:00" passes, "3:00", "24:00" and "03:30" do not.
 */
const wholeHour = /^([01]\d|2[0-3]):00$/;

const hoursOf = (logging: PowertrainProfile['logging_interval_bat_fe']): string[] => {
  // A setting that follows the power, or a single text in place of a list, shows midnight. The
  // typeof test also leaves just the list type for the filter below.
  if (followsPower(logging) || typeof logging === 'string') return ['0'];
  // Going through Number drops the leading zero, so "03:00" becomes "3", the form that the logging
  // hours have in the state. A list without a whole hour gives an empty list.
  return logging.filter(text => wholeHour.test(text)).map(text => String(Number(text.slice(0, 2))));
};

const samplingLabel = (value: string): string => {
  if (followsPower(value)) return 'Every 15 mins';
  // The saved texts have no plural, so "Every 2 hr" is shown as "Every 2 hrs"; one hour stays as
  // it is.
  return value === every1Hr ? value : `${value}s`;
};

/** "Same as power" is no hour that the picker could show, so it shows midnight. */
export const updateHourOf = ({ cloud_update_interval_bat_fe: { hour } }: PowertrainProfile): number =>
  followsPower(hour) ? 0 : Number(hour);

/**
 * The firmware comes as its own argument because it stands on the record and not in the profile.
 */
const settingsOf = (profile: PowertrainProfile, firmware: string): PowertrainAdditionalSettings => {
  const {
    operating_hours: operating,
    cloud_update_interval_bat_fe: update,
    sampling_interval_bat_fe: sampling,
  } = profile;
  const gRange = String(profile.acc_g_range);
  return {
    gRange: { name: gRange, value: gRange },
    operatingHours: { start: operating.start, end: operating.end, days: choicesOf(operating.days) },
    cloudUpdateIntervalBattery: {
      hour: updateHourOf(profile),
      minute: update.minute,
      days: choicesOf(update.days),
    },
    samplingIntervalBattery: { name: samplingLabel(sampling), value: sampling },
    loggingIntervalBattery: hoursOf(profile.logging_interval_bat_fe),
    firmware: { name: firmware, value: firmware },
  };
};

/**
 * The saved mount points go into currentMountpoints, and mountpoints starts empty until an action
 * fills it with what the model offers. The current manufacturer and model keep the saved choice
 * when the form fields change.
 */
const componentOf = (asset: PowertrainAsset, place: number, mode: PowertrainMode): PowertrainFormAsset => ({
  componentIndex: place,
  id: asset.id,
  type: asset.asset_type,
  assetName: { value: mode === 'edit' ? asset.name : '' },
  serialNumber: { value: asset.serial_number },
  class: { value: asset.component_class },
  subclass: { value: asset.component_subclass },
  manufacturer: { value: asset.manufacturer },
  model: { value: asset.model },
  mountpoints: { value: [] },
  currentMountpoints: asset.mount_points,
  currentManufacturer: asset.manufacturer,
  currentModel: asset.model,
  isSavePressed: false,
  isExpanded: false,
  isNew: false,
  isError: false,
  assetSequenceId: asset.asset_seq_id,
});

export const loadPowertrain = (
  form: PowertrainState,
  record: PowertrainResponse,
  mode: PowertrainMode,
): PowertrainState => {
  const { default_cpm: speed, profile_config_json: profile, cpm_device_id, cpm_global_dpid } = record;
  // Fields not named here, such as savePressToggle, carry over from the former form. The speed
  // counts as manual when it is overridden and not 0 or null: an override with 1480 is manual, one
  // with 0 expects a device.
  return {
    ...form,
    mode,
    powertrainId: record.powertrain_id,
    name: { value: mode === 'edit' ? record.name : '' },
    rpmMin: { value: String(record.rpm_min) },
    rpmMax: { value: String(record.rpm_max) },
    overrideCPM: Boolean(record.override_cpm),
    isManual: Boolean(record.override_cpm && speed),
    defaultCPM: { value: speed == null ? undefined : String(speed) },
    cpmDeviceId: { value: isSource(cpm_device_id) ? cpm_device_id : null },
    cpmGlobalDpid: { value: isSource(cpm_global_dpid) ? cpm_global_dpid : null },
    firmwareUUID: record.firmware_uuid,
    assets: record.assets.map((asset, place) => componentOf(asset, place, mode)),
    additionalSettings: settingsOf(profile, record.firmware_uuid),
    isSameAsPowerInAdditionalSettings:
      followsPower(profile.logging_interval_bat_fe) || followsPower(profile.cloud_update_interval_bat_fe.hour),
  };
};
