// The device service's side of setting up a sensor.
import { invalid } from '../core/errors';
import { filledText, isRecord, number, numberOr } from '../core/fields';
import { route, type Route } from '../core/route';
import { worldGeneration } from '../core/world';
import { organisations } from '../organisation/data';
import { attach, change, create, deviceOf, moveOn, register } from './changes';
import { findUnit, issueCode, stateOf, takeCode } from './units';

const add = { right: 'add device' };

/** How long a sensor takes from its first word to the cloud until it is in. */
let settleMs = 3000;

/**
 * A body that is not a record gives NaN, which matches no sensor, so deviceOf answers that it was
 * not found.
 */
const idOf = (body: unknown) => Number(isRecord(body) ? body.device_id : NaN);

function requestCode(slug: string, body: unknown) {
  const { organisation, device } = deviceOf(slug, idOf(body));
  const serial = filledText(body, 'device_serial');
  // A code is given only for the unit that attach has put on this sensor, so attaching has to come
  // first.
  if (device.serial_number !== serial) throw invalid(`Serial number ${serial} is not attached to this sensor`);
  change(organisation, device, { provisioning_status: 'PROV-INITIATED' });
  // The code is bound to both the sensor and the serial number, and letIn must present the same
  // pair. Asking again makes the earlier code useless.
  return { otp: issueCode(device.id, serial) };
}

/**
 * Statuses that are set once the sensor has called. If it is already PROVISIONED when the phone's
 * request arrives, going back to PROV-IN-PROGRESS would leave it there, as no timer follows.
 */
const underWay = new Set(['PROV-IN-PROGRESS', 'PROVISIONED', 'PROV-FAILED']);

/** Leaves the status alone if the sensor has already reached the cloud before the phone's request. */
function setInProgress(slug: string, body: unknown) {
  const { organisation, device } = deviceOf(slug, idOf(body));
  if (!underWay.has(device.provisioning_status))
    change(organisation, device, { provisioning_status: 'PROV-IN-PROGRESS' });
  return {};
}

/** Called by the sensor itself. It has no account, so its one-time code takes the place of a token. */
function letIn(body: unknown) {
  const id = idOf(body);
  const owner = organisations().find(({ org_uuid }) => isRecord(body) && org_uuid === body.org_uuid);
  if (!owner) throw invalid('No such organisation');
  // takeCode uses up the code only if sensor and serial number match too. On a mismatch the
  // failure is recorded and pushed before the throw, so that the phone hears of it as well as the
  // caller.
  if (!takeCode(filledText(body, 'otp'), id, filledText(body, 'serial_no'))) {
    moveOn(owner.slug, id, 'PROV-FAILED');
    throw invalid('The code is unknown or was used before');
  }
  moveOn(owner.slug, id, 'PROV-IN-PROGRESS');
  // Has to be read before the timer starts. Read inside the callback, it would equal the current
  // world even after a reset.
  const begun = worldGeneration();
  // After a reset the sensor is another one, which nobody has set up.
  setTimeout(() => worldGeneration() === begun && moveOn(owner.slug, id, 'PROVISIONED'), settleMs);
  return {};
}

function deprovision(body: unknown) {
  const unit = findUnit(filledText(body, 'device_serial'));
  if (!unit) throw invalid('This serial number is not provisioned');
  const { organisation, device } = deviceOf(unit.slug, unit.device.id);
  // The serial number stays on the sensor, so the unit still counts as registered but no longer as
  // provisioned, and can be attached again.
  change(organisation, device, { provisioning_status: 'DE-PROVISIONED' });
  return {};
}

/**
 * Attaching and reprovisioning both end in attach, but take the sensor's id and the serial number
 * from different fields. The sensor's own call and the control route are open, while the others
 * need the right to add devices.
 */
export const routes: Route[] = [
  route(
    'device',
    'GET',
    'orgs/:slug/devices/verify-unprovisioned',
    ({ query }) => stateOf(query.get('device_serial') ?? ''),
    add,
  ),
  route('device', 'PUT', 'orgs/:slug/devices/register', ({ body }) => register(filledText(body, 'serial_number')), add),
  route('device', 'DELETE', 'orgs/:slug/devices/deprovision', ({ body }) => deprovision(body), add),
  route(
    'device',
    'PUT',
    'orgs/:slug/devices/:id/attach-device',
    ({ params, body }) => attach(params.slug, Number(params.id), filledText(body, 'device_serial'), body),
    add,
  ),
  route(
    'device',
    'PUT',
    'orgs/:slug/devices/reprovision',
    ({ params, body }) => attach(params.slug, number(body, 'device_id'), filledText(body, 'serial_number'), body),
    add,
  ),
  route('device', 'POST', 'orgs/:slug/devices', ({ params, body }) => create(params.slug, body), add),
  route(
    'device',
    'PATCH',
    'orgs/:slug/devices/request-provision',
    ({ params, body }) => requestCode(params.slug, body),
    add,
  ),
  route(
    'device',
    'POST',
    'orgs/:slug/devices/set-prov-in-progress',
    ({ params, body }) => setInProgress(params.slug, body),
    add,
  ),
  route('device', 'POST', 'devices/provision', ({ body }) => letIn(body), { open: true }),
  route(
    'control',
    'POST',
    'provisioning',
    ({ body }) => {
      // Without a number in the body the current delay stays, and the answer tells which one
      // applies. Timers already running keep the delay they started with.
      settleMs = numberOr(body, 'settleMs', settleMs);
      return { settleMs };
    },
    { open: true },
  ),
];
