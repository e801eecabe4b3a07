// Which battery settings of a saved powertrain were changed.
import { updateHourOf } from '../form/load';
import type { PowertrainState } from '../form/state';
import type { EditPowertrainRequestObject, PowertrainProfile } from '../types';
import { cloudUpdateOf, hourText, operatingHoursOf } from './createBody';

/**
 * Order and repeats don't count: ['Tue', 'Mon'] is the same as ['Mon', 'Tue'].
 */
const differAsSets = (a: readonly string[], b: readonly string[]): boolean =>
  a.some(text => !b.includes(text)) || b.some(text => !a.includes(text));

/**
 * Returns the changed settings alone. An empty object means that none was changed, and isUnchanged
 * relies on that.
 */
export const getAdditionalSettings = (
  form: PowertrainState,
  saved: PowertrainProfile,
): EditPowertrainRequestObject['additional_configs'] => {
  const { gRange, loggingIntervalBattery, samplingIntervalBattery, firmware } = form.additionalSettings;
  // With "same as power" the lists in the form don't belong to these sensors, so they aren't compared.
  const hasOwnLists = !(form.isSameAsPowerInAdditionalSettings && form.mode === 'edit');
  const listsDiffer = (a: readonly string[], b: readonly string[]) => hasOwnLists && differAsSets(a, b);
  // The number of days counts even when the lists don't belong to the sensors. Against a saved Mon
  // and Tue, Mon and Wed then pass as unchanged, but Mon alone doesn't.
  const daysDiffer = (a: readonly string[], b: readonly string[]) => a.length !== b.length || listsDiffer(a, b);

  // The form's values are first brought into the shape that the cloud takes, so that they can be
  // compared with the record and sent as they are.
  const logging = loggingIntervalBattery.map(hourText);
  const operating = operatingHoursOf(form);
  const update = cloudUpdateOf(form);
  const { operating_hours: savedOperating, cloud_update_interval_bat_fe: savedUpdate } = saved;

  // The record holds either a list of hours or a single text such as 'Same as power'; flat makes a
  // list of both.
  const isLoggingChanged = listsDiffer(logging, [saved.logging_interval_bat_fe].flat());
  const areHoursChanged =
    savedOperating.start !== operating.start ||
    savedOperating.end !== operating.end ||
    daysDiffer(savedOperating.days, operating.days);

  // Each entry is false if its setting was left alone, and otherwise the value to send. A range of
  // '32' over a saved 16 is compared as text but sent as the number 32.
  const changes = {
    acc_g_range: String(saved.acc_g_range) !== gRange.value && Number(gRange.value),
    // Sensors log while their machine runs: neither goes without the other, which somebody else may have changed.
    logging_interval_bat_fe: hasOwnLists && (isLoggingChanged || areHoursChanged) && logging,
    sampling_interval_bat_fe:
      saved.sampling_interval_bat_fe !== samplingIntervalBattery.value && samplingIntervalBattery.value,
    firmware_uuid: form.firmwareUUID !== firmware.value && firmware.value,
    operating_hours: (isLoggingChanged || areHoursChanged) && operating,
    cloud_update_interval_bat_fe:
      (updateHourOf(saved) !== update.hour ||
        savedUpdate.minute !== update.minute ||
        daysDiffer(savedUpdate.days, update.days)) &&
      update,
  };
  // Compared with false itself, so that a changed value such as 0 isn't lost.
  return Object.fromEntries(Object.entries(changes).filter(([, change]) => change !== false));
};
