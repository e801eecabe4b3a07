/*
 * Talks to a simulated sensor as a phone would and checks its replies, state, light and log.
 * `open` connects a new sensor and returns helpers: `write` cuts a request into packets, `read`
 * joins the packets that came back, and `ask` does both with a stretch of time between them. The
 * clock is faked, so waiting happens only where a test advances it, and the sensor's recording,
 * restarting and hanging up can be checked at exact moments.
 */
import { builtInAllODREnabledProfile } from '../../../features/device/live/builtInProfile';
import { makeState, type SensorState } from '../state';
import { Sensor } from '../sensor';
import { cutReply, newSizes } from '../packets';
import { samplesOf } from './signals';

// A fixed start makes the times in replies repeatable. The clock stands still between advances,
// which lets a test compare Date.now() exactly.
beforeEach(() => jest.useFakeTimers({ now: Date.parse('2026-03-04T05:06:07Z') }));
afterEach(() => jest.useRealTimers());

type Reply = { data: Record<string, unknown>; result: { error_code: number }; [field: string]: unknown };

/**
 * The given state is spread last, so a test may replace even the serial number.
 */
const open = (given: Partial<SensorState> = {}) => {
  const sensor = new Sensor('a', makeState({ serial_no: '1', ...given }));
  const packets: Buffer[] = [];
  const end = jest.fn();
  sensor.connect({ notify: value => packets.push(value), end });
  /** Writes as a phone would: its packets differ from a sensor's in their first byte alone. */
  const write = (payload: Buffer, module = 2, processor = 'M-MCU') => {
    for (const packet of cutReply(0, { processor, module, payload }, newSizes)) {
      // The low two bits stay as cutReply set them and the rest is replaced: 0x23 would become
      // 0x43.
      packet[0] = 0x40 + (packet[0]! & 3);
      sensor.write(packet);
    }
  };
  const read = () => {
    // splice empties the list, so the next read sees only newer packets. The first packet loses 6
    // bytes of header and the others 4, which works for one waiting reply at a time: the start of
    // a second one would be cut wrongly.
    const joined = Buffer.concat(packets.splice(0).map((packet, index) => packet.subarray(index === 0 ? 6 : 4)));
    return joined.length === 0 ? undefined : (JSON.parse(joined.toString()) as Reply);
  };
  const ask = async (request: object, ms = 2000) => {
    write(Buffer.from(JSON.stringify(request)));
    // The sensor must not answer within the write itself. This also fails if a reply to an earlier
    // request was left unread.
    expect(read()).toBeUndefined();
    await jest.advanceTimersByTimeAsync(ms);
    return read();
  };
  return { sensor, write, read, ask, end };
};

const reading = (dpid: number) => ({ request_type: 'm2d_sensor_data', mode: 'oneshot', dpid });
const profile = builtInAllODREnabledProfile as unknown as Record<string, unknown>;
/**
 * Looks the number up by type, so the tests do not depend on the numbering in the profile. The
 * first match counts.
 */
const dpidOf = (type: string) =>
  builtInAllODREnabledProfile.profile_objects.sensor_config
    .flatMap(({ config }) => config.datapoints as readonly { dpid: number; datapoint_type: string }[])
    .find(({ datapoint_type }) => datapoint_type === type)!.dpid;

it('gives the readings that an analysis can be checked with', async () => {
  expect([...samplesOf('X', 3200, 6, 16 / 32_768)]).toEqual([0, 169, 328, 467, 578, 656]);
  const { ask } = open({ profile });
  const reply = await ask(reading(dpidOf('SNS_ACC_X_AXIS_2')), 8000);
  expect(reply).toMatchObject({ response_type: 'd2m_sensor_data', data: { custom_settings: { sampling_freq: 3200 } } });
  expect(reply?.data.sample_block).toHaveLength(10_924);
});

it('records the axes of one rate together', async () => {
  const { ask, read } = open({ profile });
  const [x, y] = [dpidOf('SNS_ACC_X_AXIS_3'), dpidOf('SNS_ACC_Y_AXIS_3')];
  // 39 s for 4096 samples at 100 Hz, and then the transfer.
  expect(await ask(reading(x), 41_000)).toBeUndefined();
  await jest.advanceTimersByTimeAsync(1000);
  expect(read()).toMatchObject({ data: { dpid: x } });
  // The second axis comes within 3.5 s, far less than a recording of its own would take, so it
  // must stem from the one made for the first axis.
  expect(await ask(reading(y), 3500)).toMatchObject({ data: { dpid: y } });
});

it('never gives two values the same time, and refuses what it does not measure', async () => {
  // With a timeScale of 0 a reading is back within 11 ms, so the two requests lie close enough
  // together to put their times to the test.
  const { ask } = open({ timeScale: 0 });
  const dpid = dpidOf('SNS_TEMP_SURFACE');
  const [first, second] = [await ask(reading(dpid), 11), await ask(reading(dpid), 11)];
  expect(Number(second?.data.ts)).toBeGreaterThan(Number(first?.data.ts));
  expect((await ask(reading(1)))?.result).toEqual({ error_code: 1 });
});

it('sets its clock by the digits alone', async () => {
  const { ask, sensor } = open();
  // The +22 after the time must not shift it: 09:07:02 is taken as it stands and compared with
  // 09:07:02 UTC.
  await ask({ request_type: 'm2d_time', current_time: '+QLTS: "2024/03/05,09:07:02+22,0"' }, 0);
  expect(Date.now() + sensor.state.clockOffsetMs).toBe(Date.parse('2024-03-05T09:07:02Z'));
});

it('takes a profile, starts anew and can be found again', async () => {
  const { ask, sensor, end } = open();
  await ask({ request_type: 'm2d_profile_set', profile: { a: 1 } }, 1600);
  // After 1.6 s the sensor has hung up once and cannot be found. A further 3.5 s later it
  // advertises again with the new profile.
  expect([sensor.isConnected, sensor.isAdvertising, end.mock.calls.length]).toEqual([false, false, 1]);
  await jest.advanceTimersByTimeAsync(3500);
  expect([sensor.isAdvertising, sensor.state.profile]).toEqual([true, { a: 1 }]);
});

it('keeps its profile when it is only to be restarted', async () => {
  const { ask, sensor } = open({ profile: { own: 1 }, profile_id: 'own', isLegacy: false });
  // This profile holds nothing but a uuid. The stored one must survive, while the connection ends
  // as it does with a real change.
  await ask({ request_type: 'm2d_profile_set', profile: { uuid: '0'.repeat(36) } });
  expect([sensor.state.profile, sensor.isConnected]).toEqual([{ own: 1 }, false]);
});

it('winks on the processor that has the light, and then hangs up', async () => {
  const { sensor, write } = open();
  // The same bytes go first to the processor without the light, which must leave it blue. Sent the
  // other way round, the light would already be winking and this would prove nothing.
  write(Buffer.from([5, 0]), 5, 'B-MCU');
  expect(sensor.light).toBe('blue');
  write(Buffer.from([5, 0]), 5, 'M-MCU');
  expect(sensor.light).toBe('winking');
  await jest.advanceTimersByTimeAsync(6000);
  expect(sensor.isConnected).toBe(false);
});

it('names what a real sensor would trip over, and stays silent', async () => {
  const { sensor, read } = open();
  // One packet with several mistakes: it announces 9 bytes but brings a single one after its
  // header. The last log line has to name all three faults, in the order of the pattern below.
  const packet = Buffer.from([0x20, 0, 0x12, 0, 0, 9, 1]);
  sensor.write(packet);
  await jest.advanceTimersByTimeAsync(1000);
  expect(read()).toBeUndefined();
  expect(sensor.log.lines.at(-1)?.text).toMatch(/party 1.*number 2 instead of 1.*9 bytes, 1 came/);
});

it('calls the cloud with its code once the phone has hung up, and no secret is in its log', async () => {
  // Replaces the real fetch, so the sensor's call stays inside the test and its body can be read
  // afterwards.
  const call = jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('{}'));
  const { write, sensor } = open();
  const request = { prov_otp: 'code-1', rest_url: 'http://cloud/', org_uuid: 'o', device_id: 7 };
  write(Buffer.from(JSON.stringify({ request_type: 'm2d_prov_cfg', ...request })), 0);
  await jest.advanceTimersByTimeAsync(500);
  // While the phone is connected the sensor must hold its call back. Only the disconnect below
  // sets it off.
  expect(call).not.toHaveBeenCalled();
  sensor.disconnected();
  await jest.advanceTimersByTimeAsync(500);
  // The phone's prov_otp goes out as otp, and the serial number comes from the sensor's own state,
  // since the request does not contain it.
  expect(JSON.parse(call.mock.calls[0]![1]!.body as string)).toEqual({
    otp: 'code-1',
    serial_no: '1',
    device_id: 7,
    org_uuid: 'o',
  });
  expect(sensor.state.prov_state).toBe('provisioned');
  expect(JSON.stringify(sensor.log.lines)).not.toContain('code-1');
  call.mockRestore();
});
