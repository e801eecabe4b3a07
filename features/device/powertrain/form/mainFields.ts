// Edits of what belongs to the whole powertrain: name, group, speed range and speed source.
import type { MainFieldKey } from './actions';
import { defaultCPMError, field, validateRpmError } from './fieldRules';
import type { PowertrainState } from './state';

const none = { value: null };

export const editMainField = (form: PowertrainState, key: MainFieldKey, value: string): PowertrainState => {
  if (key === 'name') return { ...form, name: field(value, value === '' ? 'Enter Name' : undefined) };
  if (key !== 'rpmMin' && key !== 'rpmMax') return { ...form, [key]: field(value) };
  const other = key === 'rpmMin' ? 'rpmMax' : 'rpmMin';
  const errors = validateRpmError(form, value, key);
  return { ...form, [key]: field(value, errors[key]), [other]: field(form[other].value, errors[other]) };
};

/** When the speed is overridden, it is at first typed by hand. */
export const overrideSpeed = (form: PowertrainState, overrideCPM: boolean): PowertrainState => ({
  ...form,
  overrideCPM,
  isManual: overrideCPM,
  defaultCPM: overrideCPM ? form.defaultCPM : none,
});

export const chooseManualSpeed = (form: PowertrainState, isManual: boolean): PowertrainState =>
  isManual ? { ...form, isManual, cpmDeviceId: none, cpmGlobalDpid: none } : { ...form, isManual, defaultCPM: none };

export const typeSpeed = (form: PowertrainState, text: string): PowertrainState => ({
  ...form,
  defaultCPM: field(text === '' ? null : text, defaultCPMError(text)),
});

type Id = number | string | null | undefined;

const idField = (id: Id, error: string) => (id == null || id === '' ? field(null, error) : field(Number(id)));

/** Also clears the datapoint, which belonged to the former sensor. */
export const chooseSpeedDevice = (form: PowertrainState, id: Id): PowertrainState => ({
  ...form,
  cpmDeviceId: idField(id, 'Select Device'),
  cpmGlobalDpid: none,
});

export const chooseSpeedDatapoint = (form: PowertrainState, id: Id): PowertrainState => ({
  ...form,
  cpmGlobalDpid: idField(id, 'Select Datapoint'),
});
