// The check of the whole form when "Save" is pressed.
import { defaultCPMError, field, isSource, validateRpmError, withoutError } from './fieldRules';
import type { PowertrainFormAsset, PowertrainFormField, PowertrainState } from './state';

/**
 * A missing value and "" both fail. A value that passes loses its old error, because the field is
 * built anew.
 */
const required = ({ value }: PowertrainFormField, error: string): PowertrainFormField =>
  field(value, value ? undefined : error);

/** Requires a choice, but only once the ones that it depends on were made. */
const chosen = (own: PowertrainFormField, above: PowertrainFormField[], error: string): PowertrainFormField =>
  above.some(({ value }) => value === '') ? withoutError(own) : required(own, error);

/** Another maker or model keeps the error of its last edit, which compares the old and new mount points. */
const checkMountpoints = (asset: PowertrainFormAsset): PowertrainFormAsset['mountpoints'] => {
  const { mountpoints, manufacturer, model, currentManufacturer, currentModel } = asset;
  // Recomputing here would wipe the association error, as the check below knows only about ticked
  // places.
  if (manufacturer.value !== currentManufacturer || model.value !== currentModel) return mountpoints;
  // `every` is true for an empty list, so a chosen model without any mount points is reported as
  // well. While no model is chosen, the missing model is the only complaint.
  const isBare = Boolean(model.value) && mountpoints.value.every(({ isSelected }) => !isSelected);
  return isBare ? { ...mountpoints, error: 'Select at least one mountpoint' } : { value: mountpoints.value };
};

const checkComponent = (asset: PowertrainFormAsset): PowertrainFormAsset => {
  const { class: kind, subclass, manufacturer } = asset;
  // The keys must be those of the asset, because the spread below puts these fields over the old
  // ones. Each entry has an `error`, `mountpoints` included, so a single scan finds any failure.
  const checked = {
    assetName: required(asset.assetName, 'Enter Name'),
    serialNumber: required(asset.serialNumber, 'Enter Serial Number'),
    class: required(kind, 'Select Class'),
    subclass: chosen(subclass, [kind], 'Select Subclass'),
    manufacturer: chosen(manufacturer, [kind, subclass], 'Select Manufacturer'),
    model: chosen(asset.model, [kind, subclass, manufacturer], 'Select Model'),
    mountpoints: checkMountpoints(asset),
  };
  const isError = Object.values(checked).some(({ error }) => Boolean(error));
  return { ...asset, ...checked, isSavePressed: true, isError };
};

const checkSpeed = ({ overrideCPM, isManual, defaultCPM, cpmDeviceId, cpmGlobalDpid }: PowertrainState) => {
  // Device and datapoint are needed only when the speed is overridden and not typed by hand. In
  // the other cases their errors are cleared and their values stay.
  const isFromDevice = overrideCPM && !isManual;
  const idField = ({ value }: typeof cpmDeviceId, error: string) =>
    field(value, isFromDevice && !isSource(value) ? error : undefined);
  return {
    defaultCPM: field(defaultCPM.value, isManual ? defaultCPMError(defaultCPM.value ?? '') : undefined),
    cpmDeviceId: idField(cpmDeviceId, 'Select Device'),
    cpmGlobalDpid: idField(cpmGlobalDpid, 'Select Datapoint'),
  };
};

/**
 * Returns a checked copy and leaves the values as typed. The group fields only lose their errors
 * here, so they can't block saving.
 */
export const checkForm = (form: PowertrainState): PowertrainState => {
  const { rpmMin, rpmMax, overrideCPM } = form;
  const assets = form.assets.map(checkComponent);
  const speed = checkSpeed(form);
  // Both limits are checked against the form as it was before this press, and from each result
  // only the error of the field in question is taken.
  const main = {
    name: required(form.name, 'Enter Name'),
    rpmMin: field(rpmMin.value, validateRpmError(form, rpmMin.value ?? '', 'rpmMin').rpmMin),
    rpmMax: field(rpmMax.value, validateRpmError(form, rpmMax.value ?? '', 'rpmMax').rpmMax),
  };
  // Speed errors count only while the override is on. With `overrideCPM` false and `isManual`
  // true, `defaultCPM` may carry an error, yet it does not make the form wrong.
  const fields = [...Object.values(main), ...(overrideCPM ? Object.values(speed) : [])];
  return {
    ...form,
    ...main,
    ...speed,
    fqdgPath: withoutError(form.fqdgPath),
    selectedGroupName: withoutError(form.selectedGroupName),
    selectedOrgName: withoutError(form.selectedOrgName),
    selectedGroupId: withoutError(form.selectedGroupId),
    assets,
    isSavePressed: true,
    savePressToggle: !form.savePressToggle,
    isError: fields.some(({ error }) => Boolean(error)) || assets.some(({ isError }) => isError),
  };
};
