// What an edit changed of a saved powertrain, as the cloud takes it.
import { isSource } from '../form/fieldRules';
import type { PowertrainState } from '../form/state';
import type { EditPowertrainRequestObject, PowertrainResponse } from '../types';
import { getManualNBRequestObj, speedSourceOf } from './createBody';
import { assetDifference, getAssets } from './editedComponents';
import { getAdditionalSettings } from './editedSettings';

type PowertrainChanges = Omit<EditPowertrainRequestObject['powertrain'], 'assets'>;

const isSameSpeed = (saved: number | null | undefined, typed: string | null | undefined): boolean =>
  saved == null || typed == null ? saved == null && typed == null : saved === Number(typed);

/** A record may still hold a speed or a datapoint that isn't in use. This returns only the source that is. */
const savedSource = ({ override_cpm, default_cpm, cpm_device_id, cpm_global_dpid }: PowertrainResponse) => {
  const isTyped = override_cpm && Boolean(default_cpm);
  const isFromDevice = override_cpm && !isTyped;
  return {
    typed: isTyped ? default_cpm : undefined,
    deviceId: isFromDevice && isSource(cpm_device_id) ? cpm_device_id : undefined,
    dpid: isFromDevice && isSource(cpm_global_dpid) ? cpm_global_dpid : undefined,
  };
};

const isSourceUnchanged = (form: PowertrainState, record: PowertrainResponse): boolean => {
  const [saved, wanted] = [savedSource(record), speedSourceOf(form)];
  return (
    Boolean(record.override_cpm) === form.overrideCPM &&
    isSameSpeed(saved.typed, wanted.typed) &&
    saved.deviceId === wanted.deviceId &&
    saved.dpid === wanted.dpid
  );
};

const speedChanges = (form: PowertrainState, record: PowertrainResponse): PowertrainChanges => {
  const { overrideCPM: isOverridden, isManual, defaultCPM } = form;
  const { typed, deviceId, dpid } = speedSourceOf(form);
  const fromDevice = { override_cpm: true, cpm_device_id: deviceId, cpm_global_dpid: dpid };
  const byHand = { override_cpm: true, default_cpm: typed };
  const hadDevice = isSource(record.cpm_device_id) && isSource(record.cpm_global_dpid);

  if (!record.override_cpm && isOverridden) return isManual ? byHand : fromDevice;
  if (isOverridden && isManual && hadDevice) return byHand;
  if (isOverridden && !isManual && !hadDevice) return fromDevice;
  if (record.override_cpm && !isOverridden) return { override_cpm: false };
  const speed = defaultCPM.value ?? undefined;
  return speed !== undefined && !isSameSpeed(record.default_cpm, speed) ? { default_cpm: speed } : {};
};

/** The cloud takes a changed sensor or datapoint only together with the override. */
const deviceChanges = (form: PowertrainState, record: PowertrainResponse): PowertrainChanges => {
  const { deviceId, dpid } = speedSourceOf(form);
  const isChanged = record.cpm_device_id !== deviceId || record.cpm_global_dpid !== dpid;
  return {
    ...(isChanged && { override_cpm: form.overrideCPM }),
    ...(record.cpm_device_id !== deviceId && { cpm_device_id: deviceId }),
    ...(record.cpm_global_dpid !== dpid && { cpm_global_dpid: dpid }),
  };
};

const getPowertrainForm = (form: PowertrainState, record: PowertrainResponse): PowertrainChanges => {
  const [min, max] = [Number(form.rpmMin.value), Number(form.rpmMax.value)];
  const changes: PowertrainChanges = {
    ...(record.name !== form.name.value && { name: form.name.value }),
    ...(record.rpm_min !== min && { rpm_min: min }),
    ...(record.rpm_max !== max && { rpm_max: max }),
    ...speedChanges(form, record),
    ...deviceChanges(form, record),
  };
  return Object.fromEntries(Object.entries(changes).filter(([, value]) => value !== undefined));
};

const isUnchanged = (form: PowertrainState, record: PowertrainResponse): boolean =>
  record.assets.length === form.assets.length &&
  record.name === form.name.value &&
  record.rpm_min === Number(form.rpmMin.value) &&
  record.rpm_max === Number(form.rpmMax.value) &&
  isSourceUnchanged(form, record) &&
  !getManualNBRequestObj(form) &&
  !record.assets.some((asset, place) => assetDifference(asset, form.assets[place])) &&
  Object.keys(getAdditionalSettings(form, record.profile_config_json)).length === 0;

/** Null when there is nothing to change. */
export const editPowertrainRequestObject = (
  form: PowertrainState,
  record: PowertrainResponse,
): EditPowertrainRequestObject | null => {
  if (isUnchanged(form, record)) return null;
  const narrowbands = getManualNBRequestObj(form);
  return {
    powertrain: { ...getPowertrainForm(form, record), assets: getAssets(record.assets, form.assets) },
    ...(narrowbands && { manual_nbs: narrowbands }),
    additional_configs: getAdditionalSettings(form, record.profile_config_json),
  };
};
