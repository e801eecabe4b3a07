// The tables of the analytics service, made of the same records as the lists of the app.
import { assetsOf } from '../../assets/data';
import { groupIdOf } from '../../assets/records';
import { alarmsOf } from '../../alarms/data';
import { valueAt } from '../../data/course';
import { isOwnedBy, placeOf } from '../../organisation/find';
import { datapointsOf } from '../../plant/datapoints';
import type { Cube, Cubes, Measure, Row } from './cube';

const count = (title: string): Measure => ({ title, of: rows => rows.length });
/**
 * Rounds to two decimals: 1, 2 and 2 give 1.67. Without rows the divisor is 1 instead of 0, so the
 * average is 0 and not NaN.
 */
const average = (title: string, name: string): Measure => ({
  title,
  of: rows => Math.round((rows.reduce((sum, row) => sum + Number(row[name]), 0) / (rows.length || 1)) * 100) / 100,
});

const dayMs = 86_400_000;

/**
 * Records are kept per organisation, while the slug may name a narrower place: the whole
 * organisation's devices are fetched and then filtered by owner. Machine names come from the
 * unfiltered groups, with a fallback for a path that leads to no group.
 */
function sensorsOf(slug: string) {
  const place = placeOf(slug);
  const { devices, groups } = assetsOf(place.organisation.slug);
  const machineOf = (path: string) => groups.get(groupIdOf(path))?.name ?? 'Without machine';
  return { sensors: [...devices.values()].filter(isOwnedBy(place)), machineOf };
}

/**
 * `age` is in the rows but not among the dimensions, so it can be averaged but not grouped or
 * filtered by.
 */
const alarms: Cube = {
  rows: slug => {
    const place = placeOf(slug);
    const { machineOf } = sensorsOf(slug);
    const { devices } = assetsOf(place.organisation.slug);
    // An alarm takes its machine from the first of its devices, looked up in the whole
    // organisation. Age counts full days, so 36 hours make 1.
    return [...alarmsOf(place.organisation.slug).values()].filter(isOwnedBy(place)).map(alarm => ({
      severity: alarm.severity,
      status: alarm.status,
      type: alarm.alarm_type,
      anomaly: alarm.anomaly,
      machine: machineOf(devices.get(alarm.device_ids[0] ?? 0)?.fq_dg_path ?? ''),
      suborg_uuid: alarm.suborg_uuid,
      created: alarm.created,
      age: Math.floor((Date.now() - alarm.created) / dayMs),
    }));
  },
  dimensions: {
    severity: { title: 'Alarms Severity', type: 'string' },
    status: { title: 'Alarms Status', type: 'string' },
    type: { title: 'Alarms Type', type: 'string' },
    anomaly: { title: 'Alarms Anomaly', type: 'string' },
    machine: { title: 'Alarms Machine', type: 'string' },
    suborg_uuid: { title: 'Alarms Site', type: 'string' },
    created: { title: 'Alarms Created', type: 'time' },
  },
  measures: { count: count('Alarms Count'), averageAge: average('Alarms Average Age', 'age') },
};

/**
 * `battery` is no dimension and can be reached only through the two measures. The level is the
 * rounded average divided by 100, so 80.5 becomes 0.805.
 */
const sensors: Cube = {
  rows: slug => {
    const { sensors: own, machineOf } = sensorsOf(slug);
    return own.map(sensor => ({
      type: sensor.device_type,
      status: sensor.provisioning_status,
      machine: machineOf(sensor.fq_dg_path),
      suborg_uuid: sensor.suborg_uuid,
      firmware: sensor.firmware_version,
      battery: sensor.batt_remaining,
    }));
  },
  dimensions: {
    type: { title: 'Sensors Type', type: 'string' },
    status: { title: 'Sensors Status', type: 'string' },
    machine: { title: 'Sensors Machine', type: 'string' },
    suborg_uuid: { title: 'Sensors Site', type: 'string' },
    firmware: { title: 'Sensors Firmware', type: 'string' },
  },
  measures: {
    count: count('Sensors Count'),
    averageBattery: average('Sensors Average Battery', 'battery'),
    batteryLevel: { title: 'Sensors Battery Level', of: rows => Number(average('', 'battery').of(rows)) / 100 },
  },
};

/**
 * With the days below, this caps the table at 4 × 30 = 120 rows.
 */
const machinesOfEnergy = 4;
const daysOfEnergy = 30;

/** One row a day for the first sensors: more would be asked of the readings themselves. */
const energy: Cube = {
  rows: slug => {
    const { sensors: own, machineOf } = sensorsOf(slug);
    // Rounds down to midnight UTC, so the rows fall on whole days and stay the same all day.
    const today = Math.floor(Date.now() / dayMs) * dayMs;
    const measuring = own.filter(({ provisioning_status }) => provisioning_status === 'PROVISIONED');
    // The cut comes before the search for the datapoint, so a sensor without it still takes one of
    // the places and adds no rows.
    return measuring.slice(0, machinesOfEnergy).flatMap(sensor => {
      const datapoint = datapointsOf(sensor).find(
        ({ datapoint_type }) => datapoint_type === 'SNS_TOTAL_VIBRATION_ENERGY',
      );
      // A length of 0 without a datapoint means the callback never runs, which is what makes
      // `datapoint!` hold inside it. Day 0 is today, and the rows run backwards from there.
      return Array.from({ length: datapoint ? daysOfEnergy : 0 }, (_, day): Row => {
        const time = today - day * dayMs;
        return { time, machine: machineOf(sensor.fq_dg_path), energy: valueAt(sensor, datapoint!, time) };
      });
    });
  },
  dimensions: { machine: { title: 'Energy Machine', type: 'string' }, time: { title: 'Energy Time', type: 'time' } },
  measures: { average: average('Energy Average', 'energy') },
};

/**
 * The keys are the first part of a member's path, so "Alarms.count" finds `alarms`; renaming one
 * breaks the queries that use it.
 */
export const cubes: Cubes = { Alarms: alarms, Sensors: sensors, Energy: energy };
