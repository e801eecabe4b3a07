// What setting up a sensor changes in the records, and who hears of it.
import { assetsOf, nextId } from '../assets/data';
import type { Device } from '../assets/records';
import { tellDevices } from '../assets/tell';
import { invalid, notFound } from '../core/errors';
import { isRecord, number, textOr } from '../core/fields';
import { tellPhones } from '../core/phone';
import { tokensOf } from '../notification/routes';
import type { Organisation } from '../organisation/data';
import { placeOf } from '../organisation/find';
import { profileUuidOf, typeOfSensor } from '../plant/identity';
import { findUnit, registered, stateOf } from './units';

/**
 * Stores a new object and leaves `before` as it was, so that clients can be told both states. A
 * caller's own variable still holds the old state afterwards: a second change built on it would
 * undo the first, so go on with the returned device.
 */
export function change(organisation: Organisation, before: Device, fields: Partial<Device>): Device {
  const after = { ...before, ...fields };
  assetsOf(organisation.slug).devices.set(after.id, after);
  tellDevices(organisation, [{ before, after }]);
  return after;
}

/**
 * Finds the sensor within the organisation of the slug alone, and throws if its id is not there,
 * so callers need no check of their own.
 */
export function deviceOf(slug: string, id: number) {
  const { organisation } = placeOf(slug);
  const device = assetsOf(organisation.slug).devices.get(id);
  if (!device) throw notFound(`Sensor ${id}`);
  return { organisation, device };
}

const locationOf = (body: unknown) => {
  const location = isRecord(body) ? body.location : undefined;
  return { lat: number(location, 'lat'), long: number(location, 'long') };
};

const networkOf = (body: unknown) => {
  const details = (isRecord(body) ? body.network_details : undefined) as
    | { network_config?: { type?: string; details?: { ssid?: string } }[] }
    | undefined;
  // Only the first network in the list counts. Any type other than wifi is recorded as CELLULAR,
  // and a missing type is refused.
  const first = details?.network_config?.[0];
  if (!first?.type) throw invalid('network_details must name a type of network');
  return first.type === 'wifi' ? { connected_via: 'WIFI', ssid: first.details?.ssid } : { connected_via: 'CELLULAR' };
};

/** Puts a unit where the installer stands. The same one may come again, another sensor's may not. */
export function attach(slug: string, id: number, serial: string, body: unknown) {
  const { organisation, device } = deviceOf(slug, id);
  // A number passes if it was registered by hand or already sits on a sensor, which lets the same
  // unit be attached again.
  if (!stateOf(serial).is_registered) throw invalid(`Serial number ${serial} is not registered`);
  const holder = findUnit(serial)?.device;
  if (holder && holder.id !== id) change(organisation, holder, { serial_number: '' });
  const location = locationOf(body);
  const network_details = networkOf(body);
  // With this status the unit still counts as not provisioned in stateOf. requestCode later
  // compares its serial number with the one stored here.
  change(organisation, device, {
    serial_number: serial,
    location,
    network_details,
    provisioning_status: 'PROV-SERIAL-NUMBER-ATTACHED',
  });
  return { id, org_uuid: organisation.org_uuid };
}

export function create(slug: string, body: unknown) {
  const { organisation, suborg } = placeOf(slug);
  const name = textOr(body, 'name', 'New sensor');
  // The same request may come again when its first answer got lost.
  const known = [...assetsOf(organisation.slug).devices.values()].find(
    device => device.name === name && device.provisioning_status === 'NEVER-PROVISIONED',
  );
  // Any sensor of the organisation will do as a template: it supplies the fields that are not set
  // below. It is needed only where no earlier sensor is found again.
  const template = [...assetsOf(organisation.slug).devices.values()][0];
  if (!known && !template) throw invalid('This organisation has no sensors to take after');
  // A repeated request gets the id of the sensor made the first time, so no second one appears.
  const id = known?.id ?? nextId('devices');
  const type = typeOfSensor(id);
  // The right side is evaluated only for a new sensor. For a known one, network_details is not
  // even read, and the stored record goes back unchanged.
  const device: Device = known ?? {
    ...template!,
    id,
    name,
    description: '',
    fq_dg_path: '',
    suborg_uuid: suborg.uuid,
    serial_number: '',
    firmware_version: '',
    last_connected_ts: null,
    device_type: type.name,
    device_type_uuid: type.uuid,
    device_profile_uuid: profileUuidOf(id),
    provisioning_status: 'NEVER-PROVISIONED',
    location: null,
    network_details: networkOf(body),
  };
  assetsOf(organisation.slug).devices.set(id, device);
  tellDevices(organisation, [{ before: known, after: device }]);
  return { id, org_uuid: organisation.org_uuid };
}

/**
 * `void` drops the set that add returns, so the route has no result to send. Registering a number
 * twice changes nothing.
 */
export const register = (serial: string) => void registered().add(serial);

/**
 * Titles of the pushes, by status. A new status passed to moveOn needs an entry here, or its push
 * goes out without a title.
 */
const texts: Record<string, string> = {
  'PROV-IN-PROGRESS': 'Sensor provisioning in progress',
  PROVISIONED: 'Sensor provisioned',
  'PROV-FAILED': 'Sensor provisioning failed',
};

/** Phones learn of it by a push, open apps by their websocket. */
export function moveOn(slug: string, id: number, status: string) {
  const { organisation, device } = deviceOf(slug, id);
  // Whole seconds, rounded down: 1700000000999 ms becomes 1700000000. For other statuses the
  // spread adds nothing and the earlier time stays.
  const isNow = status === 'PROVISIONED' ? { last_connected_ts: Math.floor(Date.now() / 1000) } : {};
  change(organisation, device, { provisioning_status: status, ...isNow });
  const notification = { title: texts[status], body: device.name, android: { channelId: 'provision_updates' } };
  const data = { feature: 'Device', details: status, resource_id: String(id) };
  // The time keeps the ids of two pushes apart when a sensor reaches the same status again in a
  // later attempt.
  const message = { messageId: `${id}-${status}-${Date.now()}`, notification, data };
  tellPhones({ kind: 'push', mode: 'foreground', message }, tokensOf(slug));
}
