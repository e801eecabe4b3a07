import { tonesOf, trueSpeedHz } from '../analysis/machine';
import { startTestCloud } from '../testing/cloud';
import type { Device } from '../assets/records';
import type { Alarm } from './records';

type TestCloud = Awaited<ReturnType<typeof startTestCloud>>;
let cloud: TestCloud;
beforeEach(async () => {
  cloud = await startTestCloud();
});
afterEach(() => cloud.close());

const orderOf = { 'at the running speed': 1, 'at twice': 2, 'at 3.5 times': 3.5 };

const alarms = 'device/orgs/acme/device_alarms';
const list = async (query: string) =>
  (await cloud.as('super@staff.test')('GET', `${alarms}?${query}`)).body.results as unknown as Alarm[];

test('the sample world has every status, severity and way out', async () => {
  const all = await list('no_diagnosis=False');
  const kinds = (field: keyof Alarm) => new Set(all.map(alarm => alarm[field]));
  expect([kinds('status').size, kinds('severity').size, kinds('redirect_url_type').size]).toEqual([6, 4, 8]);
});

test('the reading that raised an alarm lies beyond its limit: below it for a battery, else above', async () => {
  const measured = (await list('no_diagnosis=False')).filter(({ unit }) => unit !== null);
  expect(new Set(measured.map(({ unit }) => unit)).size).toBe(5);
  const isBeyond = ({ unit, threshold_value, trigger_value }: Alarm) =>
    unit === 'percent' ? trigger_value! < threshold_value! : trigger_value! > threshold_value!;
  expect(measured.filter(alarm => !isBeyond(alarm))).toEqual([]);
});

test('the level of a sensor is that of one of its alarms that everybody sees', async () => {
  const seen = await list('states=NEW,ACK,IN_PROGRESS&alarm_type=ASSET');
  const { results } = (await cloud.as('admin@acme.test')('GET', 'device/orgs/acme/devices')).body;
  const loud = (results as Device[]).filter(({ asset_alert_level }) => asset_alert_level !== 'ALERT_NONE');
  expect(loud.length).toBeGreaterThan(0);
  for (const { id, asset_alert_level } of loud) {
    const severities = seen.filter(({ device_ids }) => device_ids.includes(id)).map(({ severity }) => severity);
    expect([id, severities]).toEqual([id, expect.arrayContaining([asset_alert_level])]);
  }
});

test('a solved alarm leaves the open ones on every screen that has it, and on no other', async () => {
  const [alarm] = await list('states=NEW&alarm_type=ASSET');
  const { heard } = await cloud.listen('device', 'acme', 'user@acme.test');
  const elsewhere = await cloud.listen('device', 'beta', 'admin@acme.test');
  const change = { alarm_status: 'FIXED', alarm_ids: [alarm!.alarm_id], repair_summary: 'New bearing' };
  expect((await cloud.as('user@acme.test')('PUT', alarms, change)).status).toBe(401);
  expect((await cloud.as('admin@acme.test')('PUT', alarms, change)).status).toBe(200);
  const told = { alarm_id: alarm!.alarm_id, status: 'FIXED', state_modified_by_user_name: 'Ada Admin' };
  const toldOfAlarms = (await heard()).filter(({ module }) => module === 'alarms-list');
  expect(toldOfAlarms).toEqual([
    { module: 'alarms-list', action: 'delete', slug: 'acme', payload: { alarms: [expect.objectContaining(told)] } },
  ]);
  expect(await elsewhere.heard()).toEqual([]);
  expect((await list(`alarm_ids=${alarm!.alarm_id}`))[0]).toMatchObject({ closed_reason: 'New bearing' });
});

test('a machine turns green with its last open alarm, and red with a new one', async () => {
  const admin = cloud.as('admin@acme.test');
  const [first] = await list('states=NEW&alarm_type=ASSET');
  const sensorId = first!.device_ids.find(id => id !== null)!;
  const open = await list('states=NEW,ACK,IN_PROGRESS&alarm_type=ASSET');
  const own = open.filter(({ device_ids }) => device_ids.includes(sensorId)).map(({ alarm_id }) => alarm_id);
  const { heard } = await cloud.listen('device', 'acme', 'admin@acme.test');
  const level = async () => (await admin('GET', `device/orgs/acme/devices/${sensorId}`)).body.alert_level;
  expect(await level()).not.toBe('ALERT_NONE');
  await admin('PUT', alarms, { alarm_status: 'FIXED', alarm_ids: own });
  expect(await level()).toBe('ALERT_NONE');
  expect((await heard()).map(({ module }) => module)).toEqual(['alarms-list', 'device-list', 'device-group-list']);
  await cloud.anybody('POST', 'control/alarms', { device_id: sensorId });
  expect(await level()).toBe('ALERT_FATAL');
});

test("a machine's alarms tell what the vibration of their sensor shows", async () => {
  const diagnosed = await list('alarm_type=ASSET&no_diagnosis=False');
  const shown = diagnosed.flatMap(({ diagnosis, device_ids, event_ids }) => {
    const named = Object.entries(orderOf).find(([words]) => diagnosis.includes(words));
    if (!named) return [];
    const [sensorId, event] = [device_ids.find(id => id !== null)!, event_ids.find(id => id !== null)!];
    const tones = tonesOf(sensorId, event, 'Horizontal').filter(({ hz }) => hz < 1000);
    const strongest = tones.reduce((most, tone) => (tone.g > most.g ? tone : most));
    return [[named[1], strongest.hz / trueSpeedHz(sensorId, event)]];
  });
  expect(new Set(shown.map(([order]) => order)).size).toBe(3);
  expect(shown.filter(([order, seen]) => order !== seen)).toEqual([]);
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
