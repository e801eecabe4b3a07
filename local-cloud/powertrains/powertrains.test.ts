/*
 * Runs powertrain orders against a test cloud that is started anew for each test and closed after
 * it. A change is answered at once and carried out later, so carriedOut first opens a websocket,
 * then sends the order, checks that nothing has been told yet and waits for the message with the
 * outcome. The tests compare that outcome, and what GET requests read back, with what was ordered.
 * The helpers reach the current test's cloud through the shared `cloud` variable.
 */
import type { Message } from '../core/channels';
import { startTestCloud } from '../testing/cloud';

type TestCloud = Awaited<ReturnType<typeof startTestCloud>>;
let cloud: TestCloud;
beforeEach(async () => {
  cloud = await startTestCloud();
});
afterEach(() => cloud.close());

const part = (name: string, asset_type: string, asset_seq_id: number, mount_points: string[]) => ({
  name,
  serial_number: '1',
  component_class: 'Motor',
  component_subclass: 'Induction',
  manufacturer: 'Northwind',
  model: 'N100',
  asset_type,
  asset_seq_id,
  mount_points,
});

/**
 * Three mount points in all, one on the motor and two on the blade, so three sensors are expected.
 * The range is the text '32' here and must be read back as the number 32.
 */
const order = {
  powertrain: {
    name: 'Saw',
    rpm_min: 500,
    rpm_max: 900,
    override_cpm: true,
    default_cpm: 700,
    fq_dg_path: '15',
    assets: [
      part('Saw Motor', 'prime_mover', 1, ['Drive End']),
      part('Blade', 'final_drive', 2, ['Inlet', 'Drive End']),
    ],
  },
  additional_configs: { acc_g_range: '32' },
};

/** Sends an order and waits until its outcome is told. */
async function carriedOut(method: string, path: string, body?: unknown) {
  // Listening starts before the request goes out, so that the outcome cannot be told before
  // anybody hears it.
  const { socket, heard } = await cloud.listen('device', 'acme', 'user@acme.test');
  const answer = await cloud.as('admin@acme.test')(method, `device/orgs/acme/powertrain${path}`, body);
  expect(answer.status).toBe(200);
  // The answer only accepts the order. A message at this point would mean that the work was done
  // before the answer.
  expect(await heard()).toEqual([]);
  const told = (messages: Message[]) => messages.find(({ module }) => module === 'powertrain');
  // Groups and sensors are told on the same socket, so a message need not be the outcome. The
  // whole list is searched again after each one.
  while (!told(await heard())) await new Promise(resolve => socket.once('message', resolve));
  return { outcome: told(await heard())!.payload, messages: await heard() };
}

const read = async (path: string) => (await cloud.as('admin@acme.test')('GET', `device/orgs/acme/${path}`)).body;
const sensorsOf = async (name: string) =>
  (await read('devices')).results.filter(device => String(device.name).startsWith(name)).map(device => device.name);

test('a new powertrain brings its groups and sensors, and every client hears of them', async () => {
  const { outcome, messages } = await carriedOut('POST', '', order);
  expect(outcome).toEqual({ success: true, message: 'Saw was created' });

  // The machine can appear in several messages while its parts are added. findLast below takes its
  // latest state, the one that has to list all three sensors.
  const groups = messages.flatMap(({ payload }) => (payload.device_groups ?? []) as Record<string, unknown>[]);
  const machine = groups.findLast(({ name }) => name === 'Saw')!;
  expect(machine).toMatchObject({ is_powertrain: true, asset_type: 'powertrain' });
  expect(machine.device_ids).toHaveLength(3);
  expect(await sensorsOf('Blade')).toEqual(['Blade Inlet', 'Blade Drive End']);
  expect(await read(`powertrain/${machine.powertrain_id as number}`)).toMatchObject({
    name: 'Saw',
    default_cpm: 700,
    profile_config_json: { acc_g_range: 32 },
    assets: [{ name: 'Saw Motor' }, { name: 'Blade', mount_points: ['Inlet', 'Drive End'] }],
  });
});

test('an edit changes what it names, moves sensors to their new places and adds components', async () => {
  const before = (await read('powertrain/1')) as unknown as { assets: { id: number }[] };
  const [motor, gearbox, screw] = before.assets.map(({ id }) => id);
  // The motor's Inlet becomes Fan End and Housing is added to it. Coupling has number 3, between
  // the gearbox with 2 and the screw with 4, so it must be read back third although it is sent
  // last.
  const change = {
    powertrain: {
      cpm_device_id: 3,
      cpm_global_dpid: 301,
      assets: [
        { id: motor, asset_seq_id: 1, model: 'V4', mount_pt_mapping: { Inlet: 'Fan End' }, mount_points: ['Housing'] },
        { id: gearbox, asset_seq_id: 2, name: 'Reducer' },
        { id: screw, asset_seq_id: 4 },
        part('Coupling', 'drive_train', 3, ['Drive End']),
      ],
    },
    additional_configs: {},
  };
  expect((await carriedOut('PATCH', '/1', change)).outcome).toMatchObject({ success: true });
  // rpm_min is not in the change and stays 600, while default_cpm becomes null because the speed
  // now comes from a device.
  expect(await read('powertrain/1')).toMatchObject({
    rpm_min: 600,
    default_cpm: null,
    cpm_device_id: 3,
    assets: [
      { id: motor, model: 'V4', mount_points: ['Drive End', 'Non-drive End', 'Fan End', 'Housing'] },
      { name: 'Reducer' },
      { name: 'Coupling' },
      { id: screw },
    ],
  });
  expect(await sensorsOf('Compressor Motor')).toEqual([
    'Compressor Motor Drive End',
    'Compressor Motor Non-drive End',
    'Compressor Motor Fan End',
    'Compressor Motor Housing',
  ]);
});

test('a deletion takes the groups and the places without a unit', async () => {
  expect((await cloud.as('user@acme.test')('DELETE', 'device/orgs/acme/powertrain/1')).status).toBe(401);
  expect((await carriedOut('DELETE', '/1')).outcome).toEqual({
    success: true,
    message: 'Compressor Train was deleted',
  });
  // Sensors that once had a unit may stay, but no longer as part of a powertrain.
  const left = (await read('devices')).results.filter(({ name }) => String(name).startsWith('Compressor'));
  expect(left.every(device => device.provisioning_status !== 'NEVER-PROVISIONED' && !device.is_in_powertrain)).toBe(
    true,
  );
  expect((await cloud.as('admin@acme.test')('GET', 'device/orgs/acme/powertrain/1')).status).toBe(404);
});

test('a failure that shows only later is told too', async () => {
  // carriedOut still expects status 200 here, since the name clash shows only when the job runs
  // and can reach the client only as an outcome.
  const taken = { ...order, powertrain: { ...order.powertrain, name: 'Rolling Mill', fq_dg_path: '' } };
  const { outcome } = await carriedOut('POST', '', taken);
  expect(outcome).toMatchObject({ success: false, message: expect.stringContaining('already exists') as string });
});
