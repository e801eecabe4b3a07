/*
 * Plays whole reads against a simulated sensor and a fake cloud, from the pressed card to the
 * state and the actions that come of it. A test first tells the cloud how to answer, then connects
 * the sensor, presses a card, lets time pass and looks at the result. The faults of a sensor are
 * given when it is connected, while the details of a request are changed at the press. The last
 * table needs none of this, as it calls the choice of the analysis source directly.
 */
import type { Dispatch } from 'redux';
import { all, call } from 'typed-redux-saga';
import type { DeviceRecord } from '@/core/records/device';
import type { StoreAction } from '@/core/reducer';
import { VASource } from '@/features/workflow/va/public';
import { bleFrameworkRootSaga } from '@/framework/ble/store';
import type { Switch } from '@/local-cloud/sensors/switches';
import { fakeCloud } from '@/test/fakeCloud';
import { quieten } from '@/test/quietConsole';
import { connectTo, makeSensor, putInRange, radioReducer, type RadioState } from '@/test/radio';
import { startWorkflow } from '@/test/workflow';
import { builtInAllODREnabledProfile as builtIn } from '../builtInProfile';
import type { SensorFormProfile } from '../profile';
import { setDeviceTime } from '../setup/setDeviceTime';
import { extractSensorListFromProfile } from '../sensors/extractSensorListFromProfile';
import { type LiveReadingRequest, PrepareLive2VaActions } from './actions';
import { prepareLive2VAReducer } from './reducer';
import { handleInitVAMasterController } from './sourceChoice';
import { watchPrepareLive2VASaga } from './saga';

quieten('warn', 'error');

/**
 * The radio's reducer and the one under test share one state, with the read kept under its own
 * key, where the tests look it up as `flow.state.read`.
 */
const reducer = (
  state: (RadioState & { read: ReturnType<typeof prepareLive2VAReducer> }) | undefined,
  action: StoreAction,
) => ({ ...radioReducer(state, action), read: prepareLive2VAReducer(state?.read, action) });

/** With these rates switched on. */
const profileOf = (...rates: number[]): SensorFormProfile => ({
  profile_objects: {
    sensor_config: builtIn.profile_objects.sensor_config
      .filter(({ port }) => port !== 'SNS_MIC_STRUCT_BORNE')
      .map(({ port, config }) => ({
        port,
        config: {
          ...config,
          datapoints: config.datapoints.map(datapoint => ({
            ...datapoint,
            enable: !('odr' in datapoint) || rates.includes(datapoint.odr as number),
          })),
        },
      })),
  },
});
/** Only the rate that the energy is computed from, so that a read is short. */
const profile = profileOf(3200);

/** The cloud analyses only sensors of modelled machines. */
const deviceOf = (isModelled: boolean) =>
  ({ id: 7, provisioning_status: 'PROVISIONED', is_in_powertrain: isModelled, serial_number: '1001' }) as DeviceRecord;

/**
 * Connects a sensor and gives back what a test needs to press cards and count questions. The
 * radio's saga has to run beside the one under test, or the sensor could neither be connected nor
 * answer.
 */
const open = async (...faults: Partial<Switch>[]) => {
  const flow = startWorkflow(
    function* both() {
      yield* all([call(bleFrameworkRootSaga), call(watchPrepareLive2VASaga)]);
    },
    { reducer },
  );
  const sensor = makeSensor({ profile: profile as Record<string, unknown>, profile_id: 'own', timeScale: 0.01 });
  putInRange(sensor);
  await connectTo(flow as never, sensor);
  // Faults are set after the connection stands, so that they are left for the read. Each happens
  // once unless it brings its own `times`, which the later spread lets win.
  for (const fault of faults) sensor.switches.set({ times: 1, ...fault } as Switch);
  // The defaults describe a signed-in user online with a provisioned sensor on a modelled machine,
  // and `more` replaces single fields. The name must be that of a card in the default profile's
  // list, even when another profile is passed.
  const press = (name: string, more: Partial<LiveReadingRequest> = {}) =>
    flow.send(
      PrepareLive2VaActions.liveSensorDataGetInit({
        profile,
        clickedSensorListItem: extractSensorListFromProfile(profile, false).find(card => card.name === name)!,
        pollingHandlerRef: {},
        isUserLoggedIn: true,
        deviceSlug: 'acme',
        deviceId: 7,
        serialNo: '1001',
        provisionState: 'provisioned',
        cachedDeviceList: [deviceOf(true)],
        isInternetAvailable: true,
        isTestMode: false,
        ...more,
      }),
    );
  // Counts the questions for sensor data in the sensor's log, which shows whether a read asked too
  // often or not at all.
  const asked = () => sensor.log.lines.filter(({ text }) => text.includes('m2d_sensor_data')).length;
  return { flow, press, asked, sensor };
};

/**
 * Organisation and device in this path match the defaults of `press`; a test that changes either
 * needs another path.
 */
const upload = 'POST orgs/acme/devices/7/mobile_device_data';

test('recordings reach the cloud as one event, and then the analysis', async () => {
  fakeCloud.answers(upload, {});
  const { flow, press } = await open();
  press('Accelerometer');
  await flow.pass(8000);
  type Upload = {
    data_type: string;
    data: { data: { custom_settings: Record<'start_ts' | 'packet_ts' | 'txn_id', number> } };
  };
  const settings = fakeCloud.requests().map(({ body }) => (body as Upload).data.data.custom_settings);
  expect(settings).toHaveLength(3);
  // Joining the three fields into one string makes equal triples collapse in the set, so a size of
  // 1 means that all three uploads carry the same start, packet time and transaction.
  expect(new Set(settings.map(({ start_ts, packet_ts, txn_id }) => `${start_ts} ${packet_ts} ${txn_id}`)).size).toBe(1);
  // The sensor counts in microseconds and the analysis in milliseconds, hence the division by
  // 1000.
  expect(flow.state.read).toMatchObject({
    status: 'ALL_BULK_FETCH_SUCCESS',
    stepId: 'cloud_post',
    vaNavigationParams: { sensorKeys: '7', liveModePointTSms: settings[0]!.start_ts / 1000 },
  });
  const live = (await flow.actions()).find(({ type }) => type.endsWith('SET_LIVE_MODE_DATA'));
  // Three digits allow a difference of less than 0.0005.
  expect(live).toMatchObject({ liveModeTVEData: { tvePeakAmp: expect.closeTo(1.5545, 3) } });
});

test('a phone whose clock is slow opens the new reading, too', async () => {
  fakeCloud.answers(upload, {});
  const { flow, press, sensor } = await open();
  // Puts the sensor's clock one hour (3 600 000 ms) away from the phone's.
  sensor.state.clockOffsetMs = 3_600_000;
  press('Accelerometer');
  await flow.pass(8000);
  const { endts, liveModePointTSms } = flow.state.read.vaNavigationParams!;
  // The range that is opened has to end after the reading's start, or the new reading would lie
  // outside it.
  expect(Number(endts)).toBeGreaterThan(Number(liveModePointTSms));
  await flow.actions();
});

test('the energy is that of its own rate, whichever others are read', async () => {
  fakeCloud.answers(upload, {});
  const { flow, press, asked } = await open();
  press('Accelerometer', { profile: profileOf(3200, 25_600) });
  await flow.pass(16_000);
  // Three axes at two rates make six questions. The higher rate is planned first, so an energy
  // taken from whichever recordings come first would differ from the value expected below.
  expect(asked()).toBe(6);
  const live = (await flow.actions()).find(({ type }) => type.endsWith('SET_LIVE_MODE_DATA'));
  expect(live).toMatchObject({ liveModeTVEData: { tvePeakAmp: expect.closeTo(1.5545, 3) } });
});

test.each([
  ['ends a read that the cloud would analyse', true, 'FETCH_ERROR'],
  ['costs a read nothing that the phone analyses', false, 'ALL_BULK_FETCH_SUCCESS'],
])('an upload that fails for good %s', async (_, isModelled, status) => {
  fakeCloud.refuses(upload, 400);
  const { flow, press } = await open();
  press('Accelerometer', { cachedDeviceList: [deviceOf(isModelled)] });
  await flow.pass(60_000);
  // The upload step is the last one told in both cases. Just the status shows whether the failure
  // ended the read or the phone went on with its own analysis.
  expect(flow.state.read).toMatchObject({ status, stepId: 'cloud_post' });
  // The user hears of the failed upload in both cases, even where the read succeeds.
  expect(JSON.stringify(await flow.actions())).toContain('Failed to upload live mode data to the cloud for VA');
});

test.each([
  ['a unit that was replaced', '1000', [deviceOf(true)], 0],
  ['a replaced unit whose sensor is not listed yet', '1000', [], 0],
  ['a unit whose sensor is not listed yet', '1001', [], 3],
])('%s: what it reads is analysed, and sent only to its own machine', async (_, serialNo, cachedDeviceList, sent) => {
  fakeCloud.answers(upload, {});
  // Where the list of devices is empty, the machine's serial number can come from this answer
  // instead. 1001 matches the unit in the third row and not the one in the second.
  fakeCloud.answers('GET orgs/acme/devices/7', { id: 7, serial_number: '1001' });
  const { flow, press } = await open();
  press('Accelerometer', { serialNo, cachedDeviceList });
  await flow.pass(8000);
  expect(flow.state.read.status).toBe('ALL_BULK_FETCH_SUCCESS');
  // Looking up the device is a request too, so just the POSTs are counted: one for each of three
  // axes, or none.
  expect(fakeCloud.requests().filter(({ method }) => method === 'POST')).toHaveLength(sent);
  // The user is told of another unit exactly when nothing was sent.
  expect(JSON.stringify(await flow.actions()).includes('by another unit')).toBe(sent === 0);
});

test('a sensor that tells no valid id is an unknown unit, and the cloud is asked for none', async () => {
  const { flow, press } = await open();
  // An explicit undefined still replaces the default id 7 when the fields are spread.
  press('Accelerometer', { deviceId: undefined });
  await flow.pass(8000);
  expect(flow.state.read.status).toBe('ALL_BULK_FETCH_SUCCESS');
  // No answer was prepared for the cloud, and even a lookup of the device would show up here.
  expect(fakeCloud.requests()).toEqual([]);
  expect(JSON.stringify(await flow.actions())).toContain('by another unit');
});

test.each([
  ['Surface Temperature', 25, 77],
  ['Surface Temperature', -500, -500],
  ['Humidity', 45, 45],
  ['Humidity', null, undefined],
])('%s: the answer %p is told as %p', async (name, value, told) => {
  // The rows cover a conversion (25 °C × 9 / 5 + 32 = 77 °F), the sign for "no value", which must
  // not be converted, a sensor that is no temperature, and an answer without a number.
  const { flow, press } = await open({ kind: 'other value', value: { 'data.value': value } });
  press(name);
  await flow.pass(1000);
  expect(flow.state.read.singleValueSensorData?.value).toBe(told);
  await flow.actions();
});

test('a card never shows the answer to another one', async () => {
  const { flow, press } = await open(
    { kind: 'late', value: 500 },
    { kind: 'other value', value: { 'data.value': 45 } },
  );
  // No time passes between the two presses, so the second card is pressed while the first one's
  // answer is still owed.
  press('Surface Temperature');
  press('Humidity');
  await flow.pass(2000);
  const told = (await flow.actions()).filter(({ type }) => type.endsWith('SINGLE_VALUE_DATA_FETCH_SUCCESS'));
  expect(told).toHaveLength(1);
  // With -1 digits the value may be off by less than 5, so 45 stands for anything between 40 and
  // 50. The dpid proves that the answer belongs to the second card.
  expect(told[0]).toMatchObject({ singleValueSensorData: { sensorDpid: 3000017, value: expect.closeTo(45, -1) } });
});

test("the answer to somebody else's question is no failure of a read", async () => {
  fakeCloud.answers(upload, {});
  const { flow, press } = await open();
  // This question goes out just before the read starts, so its answer can arrive while the read
  // waits for its own.
  setDeviceTime(flow.send.bind(flow) as Dispatch<StoreAction>);
  press('Accelerometer');
  await flow.pass(8000);
  expect(flow.state.read.status).toBe('ALL_BULK_FETCH_SUCCESS');
  expect((await flow.actions()).map(({ type }) => type)).not.toContain(
    PrepareLive2VaActions.liveSensorDataFetchError.type,
  );
});

test.each(['Humidity', 'Accelerometer'])('without a link, "%s" ends at once', async name => {
  const { flow, press, sensor } = await open();
  sensor.hangUp();
  await flow.pass(100);
  press(name);
  // Looked at without letting time pass: the read must fail within the press itself and not wait
  // for a timeout.
  expect(flow.state.read.status).toBe('FETCH_ERROR');
  const types = (await flow.actions()).map(({ type }) => type);
  // A lost link is told by the list of sensors, so a toast here would say it twice.
  expect(types.filter(type => type.startsWith('FRAMEWORK/TOAST'))).toEqual([]);
});

test('a stop ends a read, and a later tick of the polling is answered all the same', async () => {
  const { flow, press, asked } = await open();
  press('Humidity');
  flow.send(PrepareLive2VaActions.stopLive2VA());
  await flow.pass(1000);
  expect(flow.state.read.status).toBe('INIT');
  flow.send(PrepareLive2VaActions.singleValueSensorPollFetch());
  await flow.pass(1000);
  // Two questions: one from the press, which had gone out before the stop, and one from the tick.
  // The tick works because the saga keeps the last request after a stop.
  expect([flow.state.read.status, asked()]).toEqual(['SINGLE_VALUE_FETCH_SUCCESS', 2]);
  await flow.actions();
});

// Who is signed in, whether there is network, the organisation, how the sensor is set up, and its machine's model.
test.each<[boolean, boolean, string, string | undefined, VASource | undefined, boolean?]>([
  [false, true, 'acme', 'provisioned', VASource.LIVE_KORVI_USER_LOGGED_OUT],
  [true, true, 'acme', 'unprovisioned', VASource.LIVE_UNPROVISIONED_KORVI],
  [true, true, 'acme', undefined, undefined],
  [true, true, '', 'provisioned', VASource.LIVE_KORVI_SLUG_NOT_FOUND],
  [true, true, 'acme', 'provisioned', VASource.LIVE_PROVISIONED_KORVI_ONLINE_MODE],
  [true, true, 'acme', 'provisioned', VASource.LIVE_PROVISIONED_KORVI_OFFLINE_MODE, false],
  [true, false, 'acme', 'provisioned', VASource.LIVE_PROVISIONED_KORVI_OFFLINE_MODE],
])(
  'signed in %p, online %p, slug "%s", %s',
  (isUserLoggedIn, isInternetAvailable, deviceSlug, provisionState, source, isModelled = true) => {
    // The id is a string here while the listed device has the number 7, so the choice has to match
    // them across types.
    const asked = {
      isUserLoggedIn,
      isInternetAvailable,
      deviceSlug,
      provisionState,
      deviceId: '7',
      cachedDeviceList: [deviceOf(isModelled)],
    };
    const choose = (isTestMode: boolean) =>
      handleInitVAMasterController({ ...asked, isTestMode } as unknown as LiveReadingRequest)
        .initVAMasterControllerAction;
    // A row without a source expects no action at all, which the optional chaining turns into
    // undefined.
    expect(choose(false)?.vaSource).toBe(source);
    // Test mode outranks all else: each row must give the same source here, even signed out or
    // without an organisation.
    expect(choose(true)?.vaSource).toBe(VASource.LIVE_KORVI_TEST_MODE);
  },
);
