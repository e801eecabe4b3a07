/*
 * Checks how the asset tree is served and edited by sending requests to a test cloud, as an
 * administrator or as a plain user. Where clients must learn of a change, a test first opens a
 * listener for an organisation or sub-organisation, then makes the edit, and finally compares the
 * messages heard with the tree. The expected numbers and paths rest on the sample tree, so a
 * change of the sample data changes them too.
 */
import { startTestCloud } from '../testing/cloud';

type TestCloud = Awaited<ReturnType<typeof startTestCloud>>;
let cloud: TestCloud;
// Each test gets a cloud of its own, because most of them move or delete parts of the tree that
// others count.
beforeEach(async () => {
  cloud = await startTestCloud();
});
afterEach(() => cloud.close());

/**
 * Sorted, so that comparisons do not depend on the order in which records or messages arrive.
 */
const paths = (records: { fq_dg_path: string }[]) => records.map(({ fq_dg_path }) => fq_dg_path).sort();

test('serves the whole tree, one level of it and the part of a sub-organisation', async () => {
  const admin = cloud.as('admin@acme.test');
  const all = await admin('GET', 'device/orgs/acme/devices');
  const groups = await admin(
    'GET',
    'device/orgs/acme/device_groups?max_depth=10&alarm_status=true&last_connected=true',
  );
  const top = await admin('GET', 'device/orgs/acme/devices?fq_dg_path=NULL');
  const plant = await admin(
    'GET',
    'device/orgs/plant_1/device_groups?max_depth=10&alarm_status=false&last_connected=true',
  );

  expect(all.body.results).toHaveLength(78);
  expect(groups.body.results).toHaveLength(26);
  expect(Math.max(...paths(groups.body.results).map(path => path.split('.').length))).toBe(4);
  // `NULL` asks for the sensors outside any group, whose path is empty. The comparison also fails
  // if there are none.
  expect(new Set(paths(top.body.results))).toEqual(new Set(['']));
  expect(plant.body.results.length).toBeLessThan(26);
  // This request had `alarm_status=false`, so the field must be absent, not just empty.
  expect(plant.body.results[0]).not.toHaveProperty('alert_level');
});

test('a moved group takes everything below along and tells each client', async () => {
  const { heard } = await cloud.listen('device', 'acme', 'user@acme.test');
  const admin = cloud.as('admin@acme.test');
  const before = await admin('GET', 'device/orgs/acme/devices');
  // Taken before the move, since afterwards no path begins with 1.2 any more.
  const below = before.body.results.filter(device => device.fq_dg_path.startsWith('1.2'));

  // The address names the target, group 15, and the body the group that moves, which is why 1.2
  // ends as 15.2.
  const answer = await admin('PATCH', 'device/orgs/acme/device_groups/15', {
    action: 'move_dg',
    current_rel_dg_path: '1.2',
  });
  const messages = await heard();

  expect(answer.body).toMatchObject({ success_count: 1, fq_dg_path: '15.2' });
  const moved = messages.flatMap(
    ({ payload }) =>
      (payload.device_groups ?? []) as { fq_dg_path: string; device_ids: number[]; alert_level: string }[],
  );
  // 1 and 15 are the old and the new parent, told because their contents changed; the other four
  // are the moved group and all below it. Each must come just once.
  expect(paths(moved)).toEqual(['1', '15', '15.2', '15.2.3', '15.2.3.4', '15.2.5']);
  expect(moved[0]?.device_ids.length).toBeGreaterThan(0);
  // The group had no alarm before the other one was moved into it.
  expect(moved.find(({ fq_dg_path }) => fq_dg_path === '15')?.alert_level).toBe('ALERT_FATAL');
  const devices = messages.flatMap(({ payload }) => (payload.devices ?? []) as { fq_dg_path: string }[]);
  expect(devices).toHaveLength(below.length);
  expect(devices.every(({ fq_dg_path }) => fq_dg_path.startsWith('15.2'))).toBe(true);
});

test('a group that leaves a sub-organisation leaves its screens and appears on the other', async () => {
  const former = await cloud.listen('device', 'plant_1', 'user@acme.test');
  const next = await cloud.listen('device', 'plant_2', 'user@acme.test');
  await cloud.as('admin@acme.test')('PATCH', 'device/orgs/acme/device_groups/8', {
    action: 'move_dg',
    current_rel_dg_path: '1.6',
  });
  const actions = (await Promise.all([former.heard(), next.heard()])).map(
    messages => new Set(messages.map(({ action }) => action)),
  );
  // To the former sub-organisation the group is deleted, to the next one it is added. The updates
  // are for the parents on either side, which stay where they are.
  expect(actions).toEqual([new Set(['delete', 'update']), new Set(['add', 'update'])]);
});

test('a deleted group leaves its sensors where it stood', async () => {
  const { heard } = await cloud.listen('device', 'acme', 'user@acme.test');
  const admin = cloud.as('admin@acme.test');
  await admin('DELETE', 'device/orgs/acme/device_groups/1.2');
  const left = await admin('GET', 'device/orgs/acme/devices');
  const groups = await admin('GET', 'device/orgs/acme/device_groups');
  expect(left.body.results).toHaveLength(78);
  expect(paths(left.body.results).some(path => path.startsWith('1.2'))).toBe(false);
  expect(groups.body.results).toHaveLength(22);
  expect(
    (await heard()).filter(({ action }) => action === 'delete').flatMap(({ payload }) => payload.device_groups),
  ).toHaveLength(4);
});

// The name in lower case shows that names are compared without regard to case. Targets are given
// once as an id and once as a path, since both forms are accepted.
test.each([
  ['a taken name at the top', 'POST', '', { name: 'rolling mill', rel_dg_parent_path: '', device_ids: [] }, 400, '400'],
  ['a taken name on renaming', 'PATCH', '/1.2', { name: 'Reheat Furnace' }, 400, 'already exists'],
  ['a group into itself', 'PATCH', '/2', { action: 'move_dg', current_rel_dg_path: '1.2' }, 400, 'into itself'],
  ['a group below itself', 'PATCH', '/1.2.3', { action: 'move_dg', current_rel_dg_path: '1.2' }, 400, 'into itself'],
  ['an unknown group', 'DELETE', '/99', undefined, 404, 'does not exist'],
])('refuses %s', async (_, method, path, body, status, message) => {
  const answer = await cloud.as('admin@acme.test')(method, `device/orgs/acme/device_groups${path}`, body);
  expect(answer.status).toBe(status);
  expect(answer.body.message).toContain(message);
});

test('each deleted sensor is told by itself, and only those with the right may delete', async () => {
  const { heard } = await cloud.listen('device', 'acme', 'user@acme.test');
  expect((await cloud.as('user@acme.test')('DELETE', 'device/orgs/acme/devices/3?force_delete=true')).status).toBe(401);
  expect((await cloud.as('admin@acme.test')('DELETE', 'device/orgs/acme/devices/3?force_delete=true')).status).toBe(
    200,
  );
  const deletions = (await heard()).filter(({ action }) => action === 'delete');
  // Exactly one deletion may be heard, so the refused attempt before must have told nobody.
  // Updates of the groups around the sensor were filtered out above.
  expect(deletions).toEqual([
    expect.objectContaining({
      module: 'device-list',
      slug: 'acme',
      payload: { devices: [expect.objectContaining({ id: 3 })] },
    }),
  ]);
});
