// What an edit changed of a saved powertrain, as the cloud takes it.
import { isSource } from '../form/fieldRules';
import type { PowertrainState } from '../form/state';
import type { EditPowertrainRequestObject, PowertrainResponse } from '../types';
import { getManualNBRequestObj, speedSourceOf } from './createBody';
import { assetDifference, getAssets } from './editedComponents';
import { getAdditionalSettings } from './editedSettings';

type PowertrainChanges = Omit<EditPowertrainRequestObject['powertrain'], 'assets'>;

/**
 * Null and undefined both mean no speed, and two such sides count as the same. Otherwise the typed
 * text is turned into a number first, so '1480' matches a saved 1480.
 */
const isSameSpeed = (saved: number | null | undefined, typed: string | null | undefined): boolean =>
  saved == null || typed == null ? saved == null && typed == null : saved === Number(typed);

/** A record may still hold a speed or a datapoint that isn't in use. This returns only the source that is. */
const savedSource = ({ override_cpm, default_cpm, cpm_device_id, cpm_global_dpid }: PowertrainResponse) => {
  // A saved speed of 0 counts as not typed. With override_cpm set and 0 beside device 4 and
  // datapoint 401, the datapoint is therefore the source.
  const isTyped = override_cpm && Boolean(default_cpm);
  const isFromDevice = override_cpm && !isTyped;
  return {
    typed: isTyped ? default_cpm : undefined,
    deviceId: isFromDevice && isSource(cpm_device_id) ? cpm_device_id : undefined,
    dpid: isFromDevice && isSource(cpm_global_dpid) ? cpm_global_dpid : undefined,
  };
};

/**
 * Both sides are cut down to the source in use before they are compared, so a leftover speed in
 * the record isn't taken for an edit.
 */
const isSourceUnchanged = (form: PowertrainState, record: PowertrainResponse): boolean => {
  const [saved, wanted] = [savedSource(record), speedSourceOf(form)];
  return (
    Boolean(record.override_cpm) === form.overrideCPM &&
    isSameSpeed(saved.typed, wanted.typed) &&
    saved.deviceId === wanted.deviceId &&
    saved.dpid === wanted.dpid
  );
};

/** A source is sent whole: beside half of another one, which somebody else may have saved, it would mean something else. */
const sourceChanges = (form: PowertrainState, record: PowertrainResponse): PowertrainChanges => {
  const { typed, deviceId, dpid } = speedSourceOf(form);
  const override_cpm = form.overrideCPM;
  // An unchanged typed or detected speed still sends override_cpm, but an unchanged datapoint adds
  // nothing about the speed.
  if (isSourceUnchanged(form, record)) return deviceId === undefined ? { override_cpm } : {};
  // Fields of a source that wasn't chosen are undefined here, and getPowertrainForm drops them: a
  // typed '900' leaves without a device or a datapoint.
  return { override_cpm, default_cpm: typed, cpm_device_id: deviceId, cpm_global_dpid: dpid };
};

const getPowertrainForm = (form: PowertrainState, record: PowertrainResponse): PowertrainChanges => {
  // The form holds texts and the record numbers. A change at either end sends both: 900 typed over
  // a saved 600 to 3000 sends 900 and 3000.
  const [min, max] = [Number(form.rpmMin.value), Number(form.rpmMax.value)];
  const changes: PowertrainChanges = {
    ...(record.name !== form.name.value && { name: form.name.value }),
    ...((record.rpm_min !== min || record.rpm_max !== max) && { rpm_min: min, rpm_max: max }),
    ...sourceChanges(form, record),
  };
  // Undefined alone is dropped, so an override_cpm of false still goes out.
  return Object.fromEntries(Object.entries(changes).filter(([, value]) => value !== undefined));
};

/**
 * Components are compared by place, so the form has to keep them in the record's order.
 */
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
  // This has to be asked before the body is built: even without an edit the body would list the
  // saved components, and often override_cpm, so it couldn't show that nothing was changed.
  if (isUnchanged(form, record)) return null;
  const narrowbands = getManualNBRequestObj(form);
  return {
    powertrain: { ...getPowertrainForm(form, record), assets: getAssets(record.assets, form.assets) },
    ...(narrowbands && { manual_nbs: narrowbands }),
    additional_configs: getAdditionalSettings(form, record.profile_config_json),
  };
};
