/*
 * Turns the screen on fake timers and reads the result from the calls that the browser build
 * records. Window widths of 800 and 400 stand for a tablet and a phone.
 */
import { DeviceOrientation, rotateLock } from './orientation';
import { phoneRecords } from './records';

const holdDevice = (side: number) => {
  (globalThis as { window?: object }).window = { innerWidth: side, innerHeight: side * 1.5 };
};
const locks = () =>
  phoneRecords.filter(({ service }) => service === 'orientation').map(({ call, args }) => [call, ...args].join(' '));

beforeEach(() => {
  jest.useFakeTimers();
  phoneRecords.length = 0;
});

afterEach(() => jest.useRealTimers());

it('lets tablets turn freely again once, after the last lock', () => {
  holdDevice(800);
  rotateLock(DeviceOrientation.LeftLandscape);
  jest.advanceTimersByTime(3000);
  rotateLock(DeviceOrientation.UpsideDown);
  // The second lock, at 3000 ms, cancelled the first release and set one for 6500; this stops at
  // 6499.
  jest.advanceTimersByTime(3499);
  expect(locks()).toEqual(['lock landscapeLeft', 'lock portrait']);
  jest.advanceTimersByTime(10_000);
  expect(locks()).toEqual(['lock landscapeLeft', 'lock portrait', 'unlock']);
});

it('toggles without a target and runs the action of the new side only', async () => {
  holdDevice(400);
  rotateLock(DeviceOrientation.RightLandscape);
  const [onLandscape, onPortrait] = [jest.fn(), jest.fn()];
  rotateLock(undefined, onLandscape, onPortrait);
  // The async variant lets the toggle's awaited reading settle; the wait also shows that a phone
  // gets no unlock.
  await jest.advanceTimersByTimeAsync(10_000);
  expect(locks()).toEqual(['lock landscapeRight', 'lock portrait']);
  expect([onLandscape.mock.calls.length, onPortrait.mock.calls.length]).toEqual([0, 1]);
});
