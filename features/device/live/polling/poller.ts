// Asks for one value again and again, and ends by itself to spare the sensor's battery.
import { appEvent, eventPollingStopped, eventPollingTimeoutWarn, nativeEventEmitter } from '@/core/config/events';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { SingleValueSensorData } from '../reading/actions';
import type { SensorListItem } from '../sensors/extractSensorListFromProfile';
import {
  defaultPollingInterval,
  defaultPollingTimeout,
  defaultTimeoutWarnDelta,
  defaultValueToIgnore,
} from './constants';

export interface SingleValuePoint {
  /** microseconds */
  epoch: number;
  value: number;
  fractionalTs: '0';
  /** milliseconds */
  interval: number;
}

/** For the chart that shows this value. */
export const eventOnSingleValueSensorData = appEvent<SingleValuePoint>('event.onSingleValueSensorData');

/**
 * If the app was in the background and no answer came for this many intervals, the phone was asleep and the polling
 * starts again.
 */
const patience = 1.1;

export const createPoller = (ask: () => void) => {
  let card: SensorListItem | undefined;
  let intervalMs = defaultPollingInterval;
  let lastAnswerAt: number | undefined;
  let isAwaiting = false;
  let isRunning = false;
  let isReadSuccess = false;
  let isExtended = false;
  let wasInBackground = false;
  let ticks: ReturnType<typeof setInterval> | undefined;
  let warning: ReturnType<typeof setTimeout> | undefined;
  let end: ReturnType<typeof setTimeout> | undefined;

  const clearTimers = () => {
    clearInterval(ticks);
    clearTimeout(warning);
    clearTimeout(end);
  };

  /** Also forgets an extension that the user has asked for. */
  const stop = () => {
    clearTimers();
    isExtended = false;
    isRunning = false;
    isAwaiting = false;
    nativeEventEmitter.emit(eventPollingStopped);
  };

  const start = (nextCard: SensorListItem, nextIntervalMs = defaultPollingInterval) => {
    lastAnswerAt = undefined;
    card = nextCard;
    intervalMs = nextIntervalMs;
    stop();
    isRunning = true;
    ticks = setInterval(tick, intervalMs);
    warning = setTimeout(
      () => nativeEventEmitter.emit(eventPollingTimeoutWarn),
      defaultPollingTimeout - defaultTimeoutWarnDelta,
    );
    end = setTimeout(() => {
      if (isExtended) restart();
      else stop();
    }, defaultPollingTimeout);
  };

  const fetch = () => {
    isAwaiting = true;
    ask();
  };

  /** Asks for a value at once, because the ticks don't after a failed read. */
  const restart = () => {
    if (!card) return;
    start(card, intervalMs);
    fetch();
  };

  const tick = () => {
    const isOld = lastAnswerAt !== undefined && Date.now() - lastAnswerAt > intervalMs * patience;
    if (isOld && wasInBackground) {
      wasInBackground = false;
      restart();
    } else if (isReadSuccess && !isAwaiting) {
      fetch();
    }
  };

  /** Any answer, usable or not, means that the sensor can be asked again. */
  const noteAnswer = () => {
    lastAnswerAt = Date.now();
    isAwaiting = false;
  };

  /** Gives the point to draw, or nothing. */
  const receive = ({ value, timestamp }: SingleValueSensorData, of: SensorListItem): SingleValuePoint | undefined => {
    if (value === undefined || timestamp === undefined) {
      const detail = `value = ${value} | timestamp = ${timestamp}`;
      VTBugsnag.notify('SingleValueSensorPollingHandler invalid value or timestamp', detail);
      return undefined;
    }
    if (value === defaultValueToIgnore) {
      console.info('The sensor has no value yet');
      return undefined;
    }
    const point = { epoch: timestamp, value, fractionalTs: '0', interval: of.pollingInterval } as const;
    nativeEventEmitter.emit(eventOnSingleValueSensorData, point);
    return point;
  };

  return {
    start,
    stop,
    restart,
    receive,
    noteAnswer,
    extend: () => (isExtended = true),
    noteBackground: () => (wasInBackground = true),
    setReadSuccess: (isSuccess: boolean) => (isReadSuccess = isSuccess),
    isRunning: () => isRunning,
    close: clearTimers,
  };
};
