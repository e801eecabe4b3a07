/*
 * Tests scanning at two levels. The first group drives the sensor list directly with fake timers
 * and compares the published lists as strings of ids. The later tests run the whole framework
 * workflow against a simulated phone and read the scanning state from the store. They share that
 * phone, so its settings are put back after each test.
 */
import type { BLEDevice } from '@/core/phone/bluetooth.types';
import { simulatedPhone } from '@/core/phone/simulatedPhone';
import { makeSensor, putInRange, radioReducer } from '@/test/radio';
import { startWorkflow } from '@/test/workflow';
import { LocationStateTypes } from '../checks/actions';
import { bleFrameworkRootSaga } from '../master/saga';
import { BleMasterControllerWrapperActions } from '../master/actions';
import { ScanningHandlerActions, ScanStatus } from './actions';
import { ScannedSensors } from './scannedSensors';

describe('the list of sensors in range', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  const open = (isLostDeviceCheckEnabled = true) => {
    const published: string[] = [];
    const sensors = new ScannedSensors({
      isLostDeviceCheckEnabled,
      // The id "phone" stands for a device that is heard but never listed.
      filter: ({ id }) => id !== 'phone',
      times: { sweepMs: 1000, sweepPauseMs: 800 },
      publish: list => published.push(list.map(({ id }) => id).join('')),
    });
    const hear = (id: string, rssi: number | null = -50) => sensors.hear({ id, rssi } as BLEDevice);
    /** Each of them is heard ten times a second. */
    const pass = (ms: number, ...ids: string[]) => {
      // Each id is heard before the clock moves, so the last time in a pass of 1000 ms is at 900
      // ms.
      for (let time = 0; time < ms; time += 100) {
        ids.forEach(id => hear(id));
        jest.advanceTimersByTime(100);
      }
      // Empties the record as well, so each pass returns what was published since the previous
      // one, including anything heard before it began.
      return published.splice(0);
    };
    return { hear, pass, sensors, published };
  };

  it('is told at once and then once a second, strongest first', () => {
    const { hear, pass, published } = open();
    hear('a', -80);
    hear('b', -40);
    hear('c', null);
    expect(published).toEqual(['a']);
    // The first "a" was published before the pass. The other two came within the same second and
    // go out together when it ends: c without a reading counts as 0, ahead of b at -40 and a at
    // -80.
    expect(pass(1000)).toEqual(['a', 'cba']);
  });

  it('drops who falls silent while others are heard', () => {
    const { pass } = open();
    pass(1000, 'a', 'b');
    // The sweep at 1000 ms still finds both; the one at 2000 ms has heard only b since then and
    // drops a.
    expect(pass(2000, 'b').at(-1)).toBe('b');
    // A filtered device still counts as radio activity, so the sweeps go on and b is dropped too.
    expect(pass(2000, 'phone').at(-1)).toBe('');
  });

  it('keeps everybody for five seconds when nothing at all is heard, and then nobody', () => {
    const { pass } = open();
    pass(1000, 'a', 'b');
    // The last advertisement came at 900 ms. Sweeping stops at 1700, before the sweep due at 2000,
    // and this pass ends at 5800, just before the silence limit at 5900.
    expect(pass(4800).filter(list => list.length < 2)).toEqual([]);
    expect(pass(5000)).toEqual(['']);
  });

  it('keeps everybody without that check', () => {
    const { pass } = open(false);
    pass(1000, 'a');
    expect(pass(9000, 'b').at(-1)).toHaveLength(2);
  });
});

const start = async () => {
  const flow = startWorkflow(bleFrameworkRootSaga, { reducer: radioReducer });
  const sensor = makeSensor();
  const { phone, radio } = putInRange(sensor);
  const scan = () => flow.state.framework.bleFramework.scanningHandler;
  const pass = async (ms: number) => {
    await flow.pass(ms);
    await flow.actions();
  };
  return { flow, sensor, phone, radio, scan, pass };
};

const { startBLEFramework } = BleMasterControllerWrapperActions;

it('offers to scan again after a failure, and then shows that it does', async () => {
  const { flow, radio, scan, pass } = await start();
  // Only the first start fails; the second reaches the simulated radio. Any error code other than
  // 102 makes the scan set the stop.
  const startScan = jest
    .spyOn(radio, 'startScan')
    .mockImplementationOnce(listener => listener({ errorCode: 600, message: 'Too many scans', reason: null }, null));
  flow.send(startBLEFramework(true));
  // Longer than the second that a scan waits before it starts the radio.
  await pass(3000);
  expect(scan()).toMatchObject({ isScanStopped: true, status: ScanStatus.disabled });
  flow.send(ScanningHandlerActions.setScanStop(false));
  flow.send(ScanningHandlerActions.restartScan());
  await pass(3000);
  // The restart action had set the status to disabled, and the new scan turned it back to enabled
  // after its delay.
  expect(scan()).toMatchObject({ isScanStopped: false, status: ScanStatus.enabled, scannedDeviceList: [{}] });
  expect(startScan).toHaveBeenCalledTimes(2);
});

it('needs location on Android, whoever asks, and goes on once it is back', async () => {
  const { flow, scan, pass } = await start();
  simulatedPhone.isLocationAccurate = false;
  flow.send(startBLEFramework(false));
  await pass(3000);
  const { locationManager } = flow.state.framework.bleFramework;
  expect([locationManager.state, scan().status]).toEqual([
    LocationStateTypes.LOCATION_STATE_ON_LOW_ACCURACY,
    ScanStatus.disabled,
  ]);
  simulatedPhone.isLocationAccurate = true;
  await pass(4000);
  expect(scan().scannedDeviceList).toHaveLength(1);
});

it('does without location on iOS', async () => {
  const { flow, scan, pass } = await start();
  Object.assign(simulatedPhone, { system: 'ios', isLocationOn: false });
  flow.send(startBLEFramework(false));
  await pass(3000);
  expect(scan().scannedDeviceList).toHaveLength(1);
});

afterEach(() => Object.assign(simulatedPhone, { system: 'android', isLocationOn: true }));
