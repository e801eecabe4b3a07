import { all, call } from 'typed-redux-saga';
import type { StoreAction } from '@/core/reducer';
import { ReadWriteWrapperActions } from '@/framework/ble/public';
import { bleFrameworkRootSaga } from '@/framework/ble/store';
import { connectTo, makeSensor, putInRange, radioReducer, type RadioState } from '@/test/radio';
import { startWorkflow } from '@/test/workflow';
import { MODEM_OTA_PAYLOAD_SIZE, ModemOTAWrapperActions } from './actions';
import { modemOTA } from './reducer';
import { watchWriteModemOTAWrapperSaga } from './saga';
import { TimeEstimator } from './TimeEstimator';
import { isFWCompatibleForModemOTA } from './versions';

const reducer = (state: (RadioState & { modem: ReturnType<typeof modemOTA> }) | undefined, action: StoreAction) => ({
  ...radioReducer(state, action),
  modem: modemOTA(state?.modem, action),
});

const send = async (size: number, fault?: { afterBlocks: number; code: number }) => {
  const flow = startWorkflow(
    function* transfer() {
      yield* all([call(bleFrameworkRootSaga), call(watchWriteModemOTAWrapperSaga)]);
    },
    { reducer },
  );
  const sensor = makeSensor();
  putInRange(sensor);
  await connectTo(flow as never, sensor);
  const image = Uint8Array.from({ length: size }, (_, place) => (place * 31 + (place >> 8)) & 255);
  flow.send(ModemOTAWrapperActions.initiateWriteModemOTAData(image, MODEM_OTA_PAYLOAD_SIZE));
  flow.send(ReadWriteWrapperActions.dataFormAndWrite({ data: [1], dataType: 'byte_array', swModuleType: 'ModemOTA' }));
  if (fault) {
    // One answer opens the transfer, and then each block has its own.
    await flow.pass(25 + 20 * fault.afterBlocks);
    sensor.switches.set({ kind: 'error code', value: fault.code });
  }
  await flow.pass(60_000);
  await flow.actions();
  return { flow, image, arrived: Buffer.concat(sensor.modemImage ?? []) };
};

it.each([0, 1, MODEM_OTA_PAYLOAD_SIZE, MODEM_OTA_PAYLOAD_SIZE + 1, 1024 * 1024])(
  'carries an image of %i bytes over byte for byte',
  async size => {
    const { flow, image, arrived } = await send(size);
    expect(flow.state.modem).toMatchObject({ status: 'SUCCESS', totalDataPacket: 0 });
    expect(arrived.equals(Buffer.from(image))).toBe(true);
  },
);

it.each([
  [6, 'The device is busy, Please try again after 10 mins.'],
  [9, 'Modem OTA failed with error code:  9. Please try again after 10 mins.'],
])('stops at the error code %i', async (code, message) => {
  const { flow, image, arrived } = await send(100_000, { afterBlocks: 3, code });
  expect(flow.state.modem).toMatchObject({ status: 'FAILURE', error: { message } });
  expect(arrived.length).toBeLessThan(image.length);
});

it('estimates from the latest steps, first with some reserve', () => {
  jest.useFakeTimers();
  const estimator = new TimeEstimator(100);
  const step = (index: number, ms: number) => {
    const start = estimator.startIteration();
    jest.advanceTimersByTime(ms);
    return estimator.endIteration(start, index).estimatedTimeRemaining;
  };
  expect(step(1, 100)).toBeCloseTo(99 * 100 * 1.2);
  for (let index = 2; index < 99; index += 1) step(index, 100);
  expect(step(99, 100)).toBeLessThan(1500);
  expect(estimator.iterationTimes).toHaveLength(3);
  jest.useRealTimers();
});

it.each([
  ['0.81.9', '0.82.001', true],
  ['0.82.001', '0.82.1', false],
  ['0.100.0', '0.82.1', false],
  ['1.0.0-rc.1', '1.0.0', true],
  ['BG95M3LAR02A03_01.009.01.009', '1.0.0', true],
])('lets firmware %s below %s through: %p', (current, other, isCompatible) =>
  expect(isFWCompatibleForModemOTA(current, other)).toBe(isCompatible),
);
