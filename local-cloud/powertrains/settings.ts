// What requests say about the speed of a powertrain and the schedule of its sensors.
import { invalid } from '../core/errors';
import { flagOr, isRecord, number, numberOr, text, textOr, texts } from '../core/fields';
import type { Powertrain, Profile } from './records';

/**
 * Gives a nested section only if it is a record. Anything else counts as left out, and the caller
 * keeps the old section.
 */
const hoursIn = (body: unknown, name: string) => (isRecord(body) && isRecord(body[name]) ? body[name] : undefined);

/** The phone sends this number as a text where the powertrain is new. */
function rangeIn(body: unknown): number | undefined {
  const given = isRecord(body) ? body.acc_g_range : undefined;
  if (given === undefined) return undefined;
  // The check works on the converted value, so '32' and 32 both pass. A null is not taken as left
  // out: it converts to 0 and is refused.
  if (![8, 16, 32, 64].includes(Number(given))) throw invalid('acc_g_range must be 8, 16, 32 or 64');
  return Number(given);
}

/** What the body leaves out stays as it was. */
export function profileIn(body: unknown, before: Profile): Profile {
  // A section that is sent replaces the old one whole. Its start, end and days are all read from
  // the request and none is filled in from before.
  const operating = hoursIn(body, 'operating_hours');
  const update = hoursIn(body, 'cloud_update_interval_bat_fe');
  const logging = isRecord(body) && body.logging_interval_bat_fe ? texts(body, 'logging_interval_bat_fe') : undefined;
  return {
    acc_g_range: rangeIn(body) ?? before.acc_g_range,
    logging_interval_bat_fe: logging ?? before.logging_interval_bat_fe,
    sampling_interval_bat_fe: textOr(body, 'sampling_interval_bat_fe', before.sampling_interval_bat_fe),
    operating_hours: operating
      ? { start: number(operating, 'start'), end: number(operating, 'end'), days: texts(operating, 'days') }
      : before.operating_hours,
    cloud_update_interval_bat_fe: update
      ? { hour: number(update, 'hour'), minute: number(update, 'minute'), days: texts(update, 'days') }
      : before.cloud_update_interval_bat_fe,
  };
}

type Speed = Pick<Powertrain, 'override_cpm' | 'default_cpm' | 'cpm_device_id' | 'cpm_global_dpid'>;

/** A speed typed by hand and one from a datapoint take each other's place. Texts hold numbers here too. */
export function speedIn(body: unknown, before: Speed): Speed {
  const override_cpm = flagOr(body, 'override_cpm', before.override_cpm);
  // Null and a missing field both mean that no speed was typed. The text '700' becomes 700.
  const typed = isRecord(body) && body.default_cpm != null ? Number(body.default_cpm) : undefined;
  if (Number.isNaN(typed)) throw invalid('default_cpm must be a number');
  // A typed speed wins even if the same request names a device, and it clears the earlier source.
  if (typed !== undefined) return { override_cpm, default_cpm: typed, cpm_device_id: null, cpm_global_dpid: null };
  const cpm_device_id = numberOr(body, 'cpm_device_id', before.cpm_device_id);
  const cpm_global_dpid = numberOr(body, 'cpm_global_dpid', before.cpm_global_dpid);
  // With 700 stored and a request for device 3 and datapoint 301, the result is null, 3 and 301. A
  // request that names neither a speed nor a device keeps the 700.
  const isFromDevice = isRecord(body) && body.cpm_device_id != null;
  return { override_cpm, default_cpm: isFromDevice ? null : before.default_cpm, cpm_device_id, cpm_global_dpid };
}

export const rangeOfSpeed = (body: unknown, before: Pick<Powertrain, 'rpm_min' | 'rpm_max'>) => {
  // Each limit falls back to the stored one before they are compared, so a single new limit is
  // checked too: with 500 to 900 stored, an rpm_min of 950 alone is refused, and so is 900.
  const [rpm_min, rpm_max] = [numberOr(body, 'rpm_min', before.rpm_min), numberOr(body, 'rpm_max', before.rpm_max)];
  if (rpm_min >= rpm_max) throw invalid('rpm_min must be less than rpm_max');
  return { rpm_min, rpm_max };
};

/**
 * An empty firmware_uuid counts as left out and keeps the earlier one.
 */
export const firmwareIn = (body: unknown, before: string) =>
  isRecord(body) && body.firmware_uuid ? text(body, 'firmware_uuid') : before;
