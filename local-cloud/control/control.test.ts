/*
 * Drives a running cloud over HTTP and websockets to check the control calls that steer and
 * inspect it. A test first sets a state through `control/...`, then makes ordinary calls and looks
 * at their effect. Calls through `anybody` carry no bearer, while `as` gives a caller who acts as
 * the named user. Faults, registrations and the request log last from one call to the next, so the
 * order of calls within a test matters, and each test gets a cloud of its own.
 */
import { WebSocket } from 'ws';
import { signedLink } from '../core/signedLinks';
import { startTestCloud } from '../testing/cloud';

let cloud: Awaited<ReturnType<typeof startTestCloud>>;
beforeEach(async () => {
  cloud = await startTestCloud();
});
afterEach(() => cloud.close());

test('a fault hits what it names, as often as it says', async () => {
  await cloud.anybody('POST', 'control/faults', {
    service: 'org',
    method: 'GET',
    path: '^orgs$',
    status: 500,
    body: { message: 'Broken' },
    times: 1,
  });
  const admin = cloud.as('admin@acme.test');
  // The pattern is anchored, so `orgs/acme` passes untouched and does not use up the single hit.
  // The next call takes it, and the one after succeeds again.
  expect(await admin('GET', 'org/orgs/acme')).toMatchObject({ status: 200 });
  expect(await admin('GET', 'org/orgs')).toMatchObject({ status: 500, body: { message: 'Broken' } });
  expect(await admin('GET', 'org/orgs')).toMatchObject({ status: 200 });
  // A dropped connection yields no status at all, so the fetch itself rejects.
  await cloud.anybody('POST', 'control/faults', { path: 'orgs', drop: true });
  await expect(admin('GET', 'org/orgs')).rejects.toThrow('fetch failed');
});

test('the request log names each call and keeps no secret', async () => {
  await cloud.as('admin@acme.test')('POST', 'notification/orgs/acme/notif_token?token=phone-1', '');
  await cloud.anybody('GET', 'org/orgs/user-invite?passcode=Invite-pass-1');
  await cloud.anybody('POST', 'org/orgs/acme/users/invite/accept-in-progress', {
    email: 'x@acme.test',
    password: 'a',
    Logins: { pool: 'eyJhbGci.e30.sig' },
  });
  const log = (await cloud.anybody('GET', 'control/requests')).body as unknown as {
    service: string;
    path: string;
    hasBearer: boolean;
  }[];
  // The comparison covers the whole list in order, so it also shows that the control call which
  // reads the log is not logged. Secrets are masked in the query, in the body and inside the
  // nested `Logins`, while the email stays readable.
  expect(log).toEqual([
    expect.objectContaining({ service: 'notification', hasBearer: true, path: 'orgs/acme/notif_token?token=***' }),
    expect.objectContaining({ service: 'org', hasBearer: false, path: 'orgs/user-invite?passcode=***' }),
    expect.objectContaining({ body: { email: 'x@acme.test', password: '***', Logins: { pool: '***' } } }),
  ]);
});

test('a push reaches the phones that registered for the organisation', async () => {
  const phone = new WebSocket(`ws://127.0.0.1:${cloud.port}/control/phone?token=phone-1`);
  await new Promise(resolve => phone.on('open', resolve));
  // The listener is set before any push, as a frame that arrives without one would be lost and the
  // promise would stay open.
  const frame = new Promise(resolve => phone.on('message', (data: Buffer) => resolve(JSON.parse(data.toString()))));
  const push = {
    slug: 'acme',
    mode: 'tap',
    notification: { title: 'Alarm', body: 'High' },
    data: { feature: 'Alarm', resource_id: 7 },
  };
  // An open socket alone does not count as a phone. Only after its token is registered with the
  // organisation does the same push reach one.
  expect((await cloud.anybody('POST', 'control/push', push)).body).toEqual({ phones: 0 });
  await cloud.as('user@acme.test')('POST', 'notification/orgs/acme/notif_token?token=phone-1', '');
  expect((await cloud.anybody('POST', 'control/push', push)).body).toEqual({ phones: 1 });
  // The resource id is sent as the number 7 and arrives as the text "7".
  await expect(frame).resolves.toMatchObject({
    kind: 'push',
    mode: 'tap',
    message: { notification: push.notification, data: { feature: 'Alarm', resource_id: '7' } },
  });
});

test('a closed, a broken and a refused websocket each show as that', async () => {
  const closed = await cloud.listen('device', 'acme', 'user@acme.test');
  // Listening starts before the close is asked for, so the event cannot slip by.
  const end = new Promise(resolve => closed.socket.on('close', resolve));
  await cloud.anybody('POST', 'control/websockets', { kind: 'device', action: 'close' });
  await expect(end).resolves.toBe(1001);

  const broken = await cloud.listen('device', 'acme', 'user@acme.test');
  // Node throws on an `error` event that has no listener, so this one also keeps the test itself
  // from failing.
  const error = new Promise(resolve => broken.socket.on('error', resolve));
  await cloud.anybody('POST', 'control/websockets', { kind: 'device', action: 'fail' });
  await expect(error).resolves.toBeInstanceOf(Error);

  // The refusal holds for one attempt: the first connection fails with 401 and the second opens.
  await cloud.anybody('POST', 'control/websockets', { kind: 'device', action: 'refuse' });
  await expect(cloud.listen('device', 'acme', 'user@acme.test')).rejects.toThrow('401');
  await expect(cloud.listen('device', 'acme', 'user@acme.test')).resolves.toBeDefined();
});

test('an upload needs its own unspoilt link and shows among the files', async () => {
  // The space and the colon in the key show that it survives the encoding in the link and comes
  // back unchanged in the list of files.
  const link = signedLink('PUT', 'photos/Pump 12:30.jpg');
  const headers = { 'Content-Type': 'image/jpeg', 'Content-Disposition': 'attachment' };
  // A link for another name and one with a lifetime of -1 are both refused. The list at the end
  // holds a single file, so neither attempt stored anything.
  expect((await fetch(link.replace('Pump', 'Fan'), { method: 'PUT', body: 'x', headers })).status).toBe(403);
  expect((await fetch(signedLink('PUT', 'photos/old.jpg', -1), { method: 'PUT', body: 'x', headers })).status).toBe(
    403,
  );
  expect((await fetch(link, { method: 'PUT', body: 'bytes', headers })).status).toBe(200);
  expect((await cloud.anybody('GET', 'control/files')).body).toEqual([
    expect.objectContaining({ key: 'photos/Pump 12:30.jpg', type: 'image/jpeg', size: 5 }),
  ]);
});

test('a set-up ends with its world: the next one finds its sensors as new', async () => {
  const admin = cloud.as('admin@acme.test');
  const unit = { device_id: 30, device_serial: 'SN900001' };
  const statusOf = async () => {
    const { body } = await admin('GET', 'device/orgs/acme/devices/30');
    return body.provisioning_status;
  };
  await cloud.anybody('POST', 'control/provisioning', { settleMs: 100 });
  await admin('PUT', 'device/orgs/acme/devices/register', { serial_number: unit.device_serial });
  await admin('PUT', 'device/orgs/acme/devices/30/attach-device', {
    ...unit,
    location: { lat: 52, long: 5 },
    network_details: { network_config: [{ type: 'cellular' }] },
  });
  const { otp } = (await admin('PATCH', 'device/orgs/acme/devices/request-provision', unit)).body;
  const { org_uuid } = (await admin('GET', 'org/orgs/acme')).body;
  await cloud.anybody('POST', 'device/devices/provision', { otp, org_uuid, device_id: 30, serial_no: 'SN900001' });
  // This has to be read before the settling time of 100 ms runs out, while the provisioning is
  // still under way.
  expect(await statusOf()).toBe('PROV-IN-PROGRESS');
  await cloud.anybody('POST', 'control/reset');
  // Waiting 300 ms outlasts the 100 ms of the set-up begun before the reset. Checking at once
  // could pass even if a leftover timer were about to change the sensor in the new world.
  await new Promise(resolve => setTimeout(resolve, 300));
  expect(await statusOf()).toBe('NEVER-PROVISIONED');
});
