// Sensors for the sample groups: mostly provisioned and quiet, some in every other state.
import { randomFrom } from '../core/ids';
import { profileUuidOf, serialNumberOf, typeOfSensor } from '../plant/identity';
import type { AlertLevel, Device, Group } from './records';

const spots = ['Drive End', 'Non-drive End', 'Inlet', 'Outlet', 'Housing', 'Foot', 'Shaft', 'Cover'];
const unprovisioned = [
  'NEVER-PROVISIONED',
  'DE-PROVISIONED',
  'PROV-IN-PROGRESS',
  'PROV-FAILED',
  'PROV-CERTS-GENERATED',
];

/** Its readings come from another system. */
const outside = 60;
const withoutProfile = 44;

const alertLevels: AlertLevel[] = ['ALERT_FATAL', 'ALERT_ERROR', 'ALERT_WARNING'];

/**
 * The id is padded to four digits so that numbers keep one length: id 7 ends the IMEI in 0007.
 * Only slot 1 is enabled, and the slot number at the end keeps the two cards of one sensor apart.
 */
const sim = (id: number) => ({
  connected_via: 'CELLULAR',
  cellular_section: {
    IMEI: `35693803564${String(id).padStart(4, '0')}`,
    SIMS: [1, 2].map(slot => ({
      slot_id: slot,
      APN: 'iot.local',
      IMSI: `26201${id}${slot}`,
      ICCID: `894902000${id}${slot}`,
      CARRIER: slot === 1 ? 'North Mobile' : 'South Mobile',
      enabled: slot === 1,
      scanseq: '',
    })),
  },
});

/**
 * Gives the bare state of a sensor without a unit: no serial number, no firmware, not heard of.
 * `bringToLife` copies this record and overrides what a unit would have filled in.
 */
export function makeDevice(id: number, name: string, path: string, suborgUuid: string): Device {
  const type = typeOfSensor(id);
  return {
    id,
    name,
    description: '',
    fq_dg_path: path,
    provisioning_status: 'NEVER-PROVISIONED',
    alert_level: 'ALERT_NONE',
    asset_alert_level: 'ALERT_NONE',
    sensor_alert_level: 'ALERT_NONE',
    last_connected_ts: null,
    next_connection_ts: null,
    suborg_uuid: suborgUuid,
    device_type: type.name,
    device_type_uuid: type.uuid,
    device_profile_uuid: id === withoutProfile ? '' : profileUuidOf(id),
    serial_number: '',
    firmware_version: '',
    asset_type: null,
    ext_datasource: '',
    is_in_powertrain: false,
    is_group: false,
    batt_remaining: 100,
    network_details: {},
    location: null,
  };
}

/** A cellular and a WiFi sensor that wait for their first unit. */
const withoutUnit = new Set([30, 45]);

function bringToLife(device: Device, index: number, random: () => number, now: number): Device {
  // Every eighth sensor is not provisioned, and the states take turns: index 7 gives the first, 15
  // the second, and 47 comes round to the first again. That first state returns the bare record
  // before a random number is drawn.
  const status = index % 8 === 7 ? unprovisioned[Math.floor(index / 8) % unprovisioned.length]! : 'PROVISIONED';
  if (status === 'NEVER-PROVISIONED') return device;
  const place = { lat: 52 + random() * 0.05, long: 5 + random() * 0.05 };
  // Only provisioned sensors raise alerts, one in nine: index 2 is fatal, 11 an error, 20 a
  // warning. Index 47 also fits the rule of nine but is not provisioned, so it stays quiet.
  const level = status === 'PROVISIONED' && index % 9 === 2 ? alertLevels[Math.floor(index / 9) % 3]! : 'ALERT_NONE';
  // Most sensors were heard of within the last 3,000 seconds; every tenth may have been silent for
  // up to 400,000, more than four days.
  const heard = now - Math.floor(random() * (index % 10 === 9 ? 400_000 : 3_000));
  return {
    ...device,
    description: `Measures vibration and temperature, ${device.device_type}`,
    provisioning_status: status,
    alert_level: level,
    asset_alert_level: level,
    sensor_alert_level: index % 18 === 2 ? level : 'ALERT_NONE',
    last_connected_ts: heard,
    next_connection_ts: heard + 4 * 3600,
    serial_number: serialNumberOf(device.id),
    firmware_version: index % 5 === 0 ? '2.3.1' : '2.4.0',
    batt_remaining: Math.round(random() * 90 + 8),
    network_details: device.device_type === 'VevurUduzu' ? sim(device.id) : { connected_via: 'WIFI' },
    location: device.id % 25 === 0 ? null : place,
    ext_datasource: device.id === outside ? 'SCADA' : '',
  };
}

/** Spreads the sensors over the groups and leaves every fifteenth at the top level. */
export function sampleDevices(firstId: number, count: number, groups: Group[], mainUuid: string): Device[] {
  const random = randomFrom(11);
  const now = Math.floor(Date.now() / 1000);
  const inGroup = new Map<number, number>();
  return Array.from({ length: count }, (_, index) => {
    const id = firstId + index;
    // Without a group the sensor goes to the top level. This happens at index 14, 29 and so on,
    // and also for an empty list of groups, where the remainder is NaN and finds nothing.
    const group = index % 15 === 14 ? undefined : groups[index % groups.length];
    if (!group) {
      const spare = makeDevice(id, `Spare Sensor ${id}`, '', mainUuid);
      // The living version is made even when the bare one is returned, so the random numbers for
      // later sensors do not depend on `withoutUnit`. With a first id of 1, sensors 30 and 45 have
      // indexes 29 and 44, which both land here.
      const used = bringToLife(spare, index, random, now);
      return withoutUnit.has(id) ? spare : used;
    }
    const place = inGroup.get(group.id) ?? 0;
    inGroup.set(group.id, place + 1);
    // Spots repeat after eight sensors in a group, and a number then keeps the names apart: the
    // first is "Drive End", the ninth "Drive End 2".
    const round = Math.floor(place / spots.length);
    const name = `${group.name} ${spots[place % spots.length]}${round > 0 ? ` ${round + 1}` : ''}`;
    return bringToLife(makeDevice(id, name, group.fq_dg_path, group.suborg_uuid), index, random, now);
  });
}
