// How the machines of an organisation fare: now, over the last weeks, and since when.
import { assetsOf } from '../assets/data';
import { contentsByGroup } from '../assets/levels';
import type { Group } from '../assets/records';
import { groupIdOf } from '../assets/records';
import { daysLeft } from '../data/batteries';
import { isOwnedBy, placeOf } from '../organisation/find';
import { datapointsOf } from '../plant/datapoints';
import { openAlarmsOf } from './openAlarms';

const dayMs = 86_400_000;
const weeks = 12;
/**
 * The order here is the order of the rows in the trend, and a level that no machine has still gets
 * a count of 0.
 */
const levels = ['ALERT_NONE', 'ALERT_WARNING', 'ALERT_ERROR', 'ALERT_FATAL'] as const;

/** A machine is a group that sensors sit on. */
export function assetHealth(slug: string): Record<string, number> {
  // The slug may name a part of an organisation. Groups and sensors are kept for the whole
  // organisation, so they are fetched by its slug and then narrowed to the place with isOwnedBy.
  const place = placeOf(slug);
  const { groups, devices } = assetsOf(place.organisation.slug);
  const contents = contentsByGroup(groups.values(), devices.values());
  const machines = [...groups.values()].filter(
    group => isOwnedBy(place)(group) && contents.get(group.id)!.deviceIds.length > 0,
  );
  const countOf = (level: string) =>
    machines.filter(({ id }) => contents.get(id)!.levels.asset_alert_level === level).length;
  // Each level is present, if only with 0, and healthTrend relies on that when it reads the counts
  // without a check.
  return Object.fromEntries(levels.map(level => [level, countOf(level)]));
}

/** Ends with what is true today; before, now and then a machine was worse off. */
export function healthTrend(slug: string) {
  const health = assetHealth(slug);
  // Cut down to midnight in UTC, so that the dates below are whole days.
  const today = Math.floor(Date.now() / dayMs) * dayMs;
  return Array.from({ length: weeks }, (_, week) => {
    // Runs through 3, 2, 1, 0 three times. The last week, 11, gives (12 - 1 - 11) % 4 = 0, so it
    // shows the real counts; week 10 gives 1 and week 8 gives 3.
    const worse = (weeks - 1 - week) % 4;
    // Week 0 lies 11 * 7 = 77 days before today, and the last week is today itself.
    const day = new Date(today - (weeks - 1 - week) * 7 * dayMs).toISOString().slice(0, 10);
    // Machines move from healthy to error. With 2 healthy machines and worse at 3, the healthy
    // count stops at 0 instead of going below it.
    const counts: Record<string, number> = {
      ...health,
      ALERT_NONE: Math.max(0, health.ALERT_NONE! - worse),
      ALERT_ERROR: health.ALERT_ERROR! + worse,
    };
    // One row for each week and level, 12 * 4 = 48 in all, with the oldest week first.
    return levels.map(alert_level => ({ day, alert_level, count: counts[alert_level]! }));
  }).flat();
}

/**
 * Gives a row for each open alarm of a machine, so a machine with two alarms appears twice.
 */
export function severityAge(slug: string) {
  const { groups, devices } = assetsOf(placeOf(slug).organisation.slug);
  // A missing sensor falls back to an empty path instead of throwing. If that leads to no group,
  // the alarm is left out below.
  const machineOf = (sensorId?: number | null): Group | undefined =>
    groups.get(groupIdOf(devices.get(sensorId ?? 0)?.fq_dg_path ?? ''));
  const ofMachines = openAlarmsOf(slug).filter(({ alarm_type }) => alarm_type === 'ASSET');
  return ofMachines.flatMap(alarm => {
    // The list of sensors can hold nulls; the first real id decides which machine the alarm
    // belongs to.
    const machine = machineOf(alarm.device_ids.find(id => id !== null));
    if (!machine) return [];
    return [
      {
        suborg_uuid: alarm.suborg_uuid,
        powertrain_name: machine.name,
        alarm_age: Math.floor((Date.now() - alarm.created) / dayMs),
        severity: alarm.severity,
        powertrain_id: machine.id,
      },
    ];
  });
}

/**
 * A sensor with exactly withinDays left is included. Those that are not provisioned are left out,
 * whatever their battery.
 */
export function batteriesToReplace(slug: string, withinDays: number) {
  const place = placeOf(slug);
  const sensors = [...assetsOf(place.organisation.slug).devices.values()].filter(isOwnedBy(place));
  return sensors
    .filter(sensor => sensor.provisioning_status === 'PROVISIONED' && daysLeft(sensor) <= withinDays)
    .flatMap(sensor => {
      // The row has to carry the id of this datapoint, so a sensor without one is dropped.
      const counter = datapointsOf(sensor).find(({ datapoint_type }) => datapoint_type === 'SNS_BAT_ACCUM');
      if (!counter) return [];
      const { id, name, batt_remaining } = sensor;
      const days_left = daysLeft(sensor);
      return [{ device_id: id, device_name: name, batt_remaining, days_left, bat_accu_dpid: counter.dpid }];
    });
}
