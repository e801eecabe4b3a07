// The form as the cloud takes a new powertrain.
import type { PowertrainFormAsset, PowertrainState } from '../form/state';
import type { CreatePowertrainRequestType, EditPTAsset, ManualNBSType } from '../types';

export const chosenNames = (entries: readonly { name: string; isSelected: boolean }[]): string[] =>
  entries.filter(({ isSelected }) => isSelected).map(({ name }) => name);

export const hourText = (hour: string): string => `${hour.padStart(2, '0')}:00`;

/** A file with a header only brings no narrowbands. */
export const getManualNBRequestObj = ({ narrowbands }: PowertrainState): ManualNBSType[] | undefined =>
  narrowbands?.value.length
    ? narrowbands.value.map(row => ({ name: row.Name, min: row.Min, max: row.Max, xhz: row['X/Hz'], path: row.Path }))
    : undefined;

/** Where the speed comes from when it isn't detected: typed, or measured by a sensor. */
export const speedSourceOf = ({ overrideCPM, isManual, defaultCPM, cpmDeviceId, cpmGlobalDpid }: PowertrainState) => {
  const isFromDevice = overrideCPM && !isManual;
  return {
    typed: overrideCPM && isManual ? (defaultCPM.value ?? undefined) : undefined,
    deviceId: isFromDevice ? (cpmDeviceId.value ?? undefined) : undefined,
    dpid: isFromDevice ? (cpmGlobalDpid.value ?? undefined) : undefined,
  };
};

export const newAsset = (asset: PowertrainFormAsset, asset_seq_id: number) =>
  ({
    name: asset.assetName.value ?? '',
    serial_number: asset.serialNumber.value ?? '',
    component_class: asset.class.value ?? '',
    component_subclass: asset.subclass.value ?? '',
    asset_seq_id,
    asset_type: asset.type,
    manufacturer: asset.manufacturer.value ?? '',
    model: asset.model.value ?? '',
    mount_points: chosenNames(asset.mountpoints.value),
  }) satisfies EditPTAsset;

export const operatingHoursOf = ({ additionalSettings: { operatingHours } }: PowertrainState) => ({
  days: chosenNames(operatingHours.days),
  start: operatingHours.start,
  end: operatingHours.end,
});

export const cloudUpdateOf = ({ additionalSettings: { cloudUpdateIntervalBattery } }: PowertrainState) => ({
  days: chosenNames(cloudUpdateIntervalBattery.days),
  hour: cloudUpdateIntervalBattery.hour,
  minute: cloudUpdateIntervalBattery.minute,
});

export const createPTRequestObj = (form: PowertrainState): CreatePowertrainRequestType => {
  const { typed, deviceId, dpid } = speedSourceOf(form);
  const { gRange, loggingIntervalBattery, samplingIntervalBattery, firmware } = form.additionalSettings;
  const narrowbands = getManualNBRequestObj(form);
  return {
    powertrain: {
      name: form.name.value ?? '',
      rpm_min: Number(form.rpmMin.value),
      rpm_max: Number(form.rpmMax.value),
      assets: form.assets.map((asset, place) => newAsset(asset, place + 1)),
      override_cpm: form.overrideCPM,
      ...(typed !== undefined && { default_cpm: Number(typed) }),
      ...(deviceId !== undefined && { cpm_device_id: deviceId }),
      ...(dpid !== undefined && { cpm_global_dpid: dpid }),
      ...(form.fqdgPath.value && { fq_dg_path: form.fqdgPath.value }),
    },
    ...(narrowbands && { manual_nbs: narrowbands }),
    additional_configs: {
      acc_g_range: gRange.name,
      logging_interval_bat_fe: loggingIntervalBattery.map(hourText),
      sampling_interval_bat_fe: samplingIntervalBattery.value,
      ...(firmware.value && { firmware_uuid: firmware.value }),
      operating_hours: operatingHoursOf(form),
      cloud_update_interval_bat_fe: cloudUpdateOf(form),
    },
  };
};
