import { startTestCloud } from '../testing/cloud';
import type { Alarm } from './records';

type TestCloud = Awaited<ReturnType<typeof startTestCloud>>;
let cloud: TestCloud;
beforeEach(async () => {
  cloud = await startTestCloud();
});
afterEach(() => cloud.close());

const alarms = 'device/orgs/acme/device_alarms';
const list = async (query: string) =>
  (await cloud.as('super@staff.test')('GET', `${alarms}?${query}`)).body.results as unknown as Alarm[];

test('the sample world has every status, severity and way out', async () => {
  const all = await list('no_diagnosis=False');
  const kinds = (field: keyof Alarm) => new Set(all.map(alarm => alarm[field]));
  expect([kinds('status').size, kinds('severity').size, kinds('redirect_url_type').size]).toEqual([6, 4, 8]);
});

test('a solved alarm leaves the open ones on every screen that has it, and on no other', async () => {
  const [alarm] = await list('states=NEW&alarm_type=ASSET');
  const { heard } = await cloud.listen('device', 'acme', 'user@acme.test');
  const elsewhere = await cloud.listen('device', 'beta', 'admin@acme.test');
  const change = { alarm_status: 'FIXED', alarm_ids: [alarm!.alarm_id], repair_summary: 'New bearing' };
  expect((await cloud.as('user@acme.test')('PUT', alarms, change)).status).toBe(401);
  expect((await cloud.as('admin@acme.test')('PUT', alarms, change)).status).toBe(200);
  const told = { alarm_id: alarm!.alarm_id, status: 'FIXED', state_modified_by_user_name: 'Ada Admin' };
  expect(await heard()).toEqual([
    { module: 'alarms-list', action: 'delete', slug: 'acme', payload: { alarms: [expect.objectContaining(told)] } },
  ]);
  expect(await elsewhere.heard()).toEqual([]);
  expect((await list(`alarm_ids=${alarm!.alarm_id}`))[0]).toMatchObject({ closed_reason: 'New bearing' });
});

test('a note that is sent twice is kept once', async () => {
  const [alarm] = await list('states=NEW');
  const path = `device/orgs/acme/alarm_notes/${alarm!.alarm_id}`;
  const admin = cloud.as('admin@acme.test');
  const note = { content: 'Seen', note_type: 'text', user_id: 'u1', timestamp: 5 };
  await admin('POST', path, note);
  await admin('POST', path, note);
  expect((await admin('GET', path)).body).toEqual([{ ...note, user_name: 'Ada Admin' }]);
});
