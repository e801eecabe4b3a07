// What is changed and ordered for a single sensor.
import { sensorOf } from '../assets/data';
import { updateDevice } from '../assets/edits';
import { forbidden, invalid, notFound } from '../core/errors';
import { filledText, isRecord, number, text, textOr } from '../core/fields';
import { uuidFor } from '../core/ids';
import { type Caller, route, type Route } from '../core/route';
import { placeOf } from '../organisation/find';

/**
 * Picks the fields that may be changed, so that nothing else in the body reaches the record. A
 * location is handled alone: a name or description sent with it isn't read.
 */
function changesIn(body: unknown) {
  if (isRecord(body) && 'location' in body)
    return { location: { lat: number(body.location, 'lat'), long: number(body.location, 'long') } };
  // These two reads only tell whether a field was sent, with undefined for a missing one.
  const name = textOr(body, 'name', undefined);
  const description = textOr(body, 'description', undefined);
  if (name === undefined && description === undefined) throw invalid('Nothing to change');
  // A field that wasn't sent spreads `false`, which adds no key, so the old value isn't
  // overwritten with undefined. The name is read again through `filledText`, while the description
  // is taken as it came.
  return {
    ...(name !== undefined && { name: filledText(body, 'name') }),
    ...(description !== undefined && { description }),
  };
}

/** Orders for a sensor reach it at its next contact. Each kind has a right of its own. */
function order(slug: string, id: string, body: unknown, { actions }: Caller) {
  const sensor = sensorOf(slug, id);
  const payload = isRecord(body) ? body.payload : undefined;
  if (isRecord(body) && body.request_type === 'c2d_set_sensor_value') {
    // Setting a value needs the right to update; the reboot below has its own. The answer only
    // confirms the order, and the sensor's record stays unchanged.
    if (!actions.has('update device')) throw forbidden();
    return { data: { device_id: sensor.id, dpid: number(payload, 'dpid'), status: 'sent' } };
  }
  if (!actions.has('reboot device')) throw forbidden();
  if (text(payload, 'set_device_state') !== 'reboot') throw invalid('Unknown action');
  return { message: 'The command waits for the sensor' };
}

/**
 * The newest version must stay first, because `is_latest` follows from the position. The uuid
 * comes from the version, so `applyFirmware` can find the image by what the list gave out.
 */
const firmwares = ['2.4.0', '2.3.1', '2.2.7'].map((version, index) => ({
  uuid: uuidFor(`firmware ${version}`),
  is_latest: index === 0 ? 1 : 0,
  versions: { manifest_version: version, modem: '1.9' },
}));

/**
 * Only the manifest version goes into the sensor's record, and it does so at once. An unknown uuid
 * is refused before anything changes.
 */
function applyFirmware(slug: string, id: string, uuid: string) {
  const firmware = firmwares.find(image => image.uuid === uuid);
  if (!firmware) throw notFound(`Firmware ${uuid}`);
  updateDevice(placeOf(slug).organisation, sensorOf(slug, id), {
    firmware_version: firmware.versions.manifest_version,
  });
  return { message: 'The firmware was attached' };
}

export const routes: Route[] = [
  route(
    'device',
    'PUT',
    'orgs/:slug/devices/:id',
    ({ params, body }) =>
      updateDevice(placeOf(params.slug).organisation, sensorOf(params.slug, params.id), changesIn(body)),
    { right: 'update device' },
  ),
  route(
    'device',
    'PUT',
    'orgs/:slug/devices/:id/narrowband/cpm',
    ({ params }) => ({ message: `Speed of ${sensorOf(params.slug, params.id).name} saved` }),
    {
      right: 'update device cpm',
    },
  ),
  route('device', 'POST', 'orgs/:slug/devices/:id/actions', ({ params, body, caller }) =>
    order(params.slug, params.id, body, caller),
  ),
  route('device', 'GET', 'orgs/:slug/firmwares', () => ({ results: firmwares }), { right: 'view firmware' }),
  route(
    'device',
    'POST',
    'orgs/:slug/devices/:id/firmwares/:uuid/apply',
    ({ params }) => applyFirmware(params.slug, params.id, params.uuid),
    { right: 'device firmware_apply' },
  ),
];
