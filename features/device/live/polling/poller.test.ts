/*
 * Runs the poller on Jest's fake clock and counts what it asks and emits over whole polling
 * windows. The setup gives a test its own poller whose callback plays the sensor: it counts the
 * request and, until silenced, answers at once. Ticks ask for nothing before a successful read is
 * reported, so the tests report one right after the start.
 */
import { eventPollingStopped, eventPollingTimeoutWarn, nativeEventEmitter } from '@/core/config/events';
import type { SensorListItem } from '../sensors/extractSensorListFromProfile';
import { createPoller, eventOnSingleValueSensorData } from './poller';

const card = { name: 'Surface Temperature', pollingInterval: 5000 } as SensorListItem;
const minute = 60_000;

const setUp = () => {
  jest.useFakeTimers();
  const events: string[] = [];
  for (const name of [eventPollingStopped, eventPollingTimeoutWarn, eventOnSingleValueSensorData])
    nativeEventEmitter.addListener<never>(name, () => events.push(name));
  // The callback uses the poller it is passed to, so the type is written out, as TypeScript can't
  // infer it from itself. The counters declared below can be used too, because nothing is asked
  // before start.
  const poller: ReturnType<typeof createPoller> = createPoller(() => {
    requests += 1;
    if (!isAnswering) return;
    poller.noteAnswer();
    poller.receive({ sensorDpid: 1, value: 77, timestamp: Date.now() * 1000 }, card);
  });
  let requests = 0;
  let isAnswering = true;
  return {
    poller,
    // Empties the list as it is read, so a call tells only what came since the last one.
    events: () => events.splice(0),
    requests: () => requests,
    silence: () => (isAnswering = false),
  };
};

afterEach(() => {
  jest.useRealTimers();
  for (const name of [eventPollingStopped, eventPollingTimeoutWarn, eventOnSingleValueSensorData])
    nativeEventEmitter.removeAllListeners(name);
});

test('a value is asked for every five seconds, for five minutes, with a warning before the end', () => {
  const { poller, events, requests } = setUp();
  poller.start(card);
  poller.setReadSuccess(true);
  // Drops the stop event that start itself emits while it clears the previous run.
  events();
  jest.advanceTimersByTime(4 * minute);
  expect(requests()).toBe(48);
  expect(events()).not.toContain(eventPollingTimeoutWarn);
  jest.advanceTimersByTime(31_000);
  expect(events()).toContain(eventPollingTimeoutWarn);
  jest.advanceTimersByTime(2 * minute);
  // 300 s / 5 s = 60: the tick at 300 s still asks, since its timer was set before the one that
  // ends the window.
  expect(requests()).toBe(60);
  expect(events().at(-1)).toBe(eventPollingStopped);
  expect(poller.isRunning()).toBe(false);
});

test('an extension counts at the end of the window, and only there', () => {
  const { poller, requests } = setUp();
  poller.start(card);
  poller.setReadSuccess(true);
  poller.extend();
  jest.advanceTimersByTime(5 * minute + 1000);
  expect(poller.isRunning()).toBe(true);
  const before = requests();
  jest.advanceTimersByTime(minute);
  // The window that began at 300 s ticks from 305 s to 360 s, which makes 12 requests.
  expect(requests()).toBe(before + 12);
  poller.extend();
  poller.stop();
  jest.advanceTimersByTime(6 * minute);
  expect(poller.isRunning()).toBe(false);
  expect(requests()).toBe(before + 12);
});

test('a silent sensor is not asked again until the user or a return to the app restarts it', () => {
  const { poller, requests, silence } = setUp();
  poller.start(card);
  poller.setReadSuccess(true);
  jest.advanceTimersByTime(5000);
  silence();
  // The request at 10 s stays unanswered, so the ticks up to 65 s are held back.
  jest.advanceTimersByTime(minute);
  expect(requests()).toBe(2);
  poller.noteBackground();
  jest.advanceTimersByTime(5000);
  expect(requests()).toBe(3);
});

test('a phone that was busy for a moment goes on asking', () => {
  const { poller, requests } = setUp();
  poller.start(card);
  poller.setReadSuccess(true);
  jest.advanceTimersByTime(5000);
  // Moves the clock without firing timers: the next tick sees an answer 7 s old, beyond the 5.5 s
  // of patience, but no stay in the background.
  jest.setSystemTime(Date.now() + 2000);
  jest.advanceTimersByTime(5000);
  expect(requests()).toBe(2);
});

test.each([
  ['nothing', { sensorDpid: 1, timestamp: 1 }, 0],
  ['the sign for no value', { sensorDpid: 1, value: -500, timestamp: 1 }, 0],
  ['zero', { sensorDpid: 1, value: 0, timestamp: 1 }, 1],
])('%s as a value is shown or dropped, and polling goes on', (_name, data, shown) => {
  const { poller, events, requests } = setUp();
  poller.start(card);
  poller.setReadSuccess(true);
  events();
  poller.receive(data, card);
  expect(events()).toHaveLength(shown);
  jest.advanceTimersByTime(5000);
  expect(requests()).toBe(1);
});
