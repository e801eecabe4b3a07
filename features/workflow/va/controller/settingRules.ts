// How the chosen settings and those that the charts were computed for change.
import { DomainType } from '@/core/config/enums';
import { dateToEpochMs, getAddedDaysDate } from '@/core/utils/dates';
import { deepEqual } from '@/core/utils/deep';
import { isLowDecimalPrecisionValuesEqual } from '@/core/utils/numbers';
import { defaultWaterfallEventCount } from '../constants';
import type { VASelectedEvent, VASettingKey, VASettings } from '../types';
import { isOnlySelectedEventSpeedHzChanged, noSelectedEvent } from './selectedEvent';

const lastThirtyDays = (now = new Date()) => ({
  startTS: dateToEpochMs(getAddedDaysDate(now, -30)),
  endTS: dateToEpochMs(now),
});

/** The order of the keys is that in which changes are listed. */
export const builtInVASettings = (): VASettings => ({
  deviceEvents: [],
  selectedSensors: [],
  selectedSensorDatapoint: null,
  selectedNarrowband: null,
  selectedMarkNarrowbands: [],
  yAxisUnit: null,
  frequencyUnit: 'CPM',
  dateTimeRange: lastThirtyDays(),
  selectedEvent: noSelectedEvent,
  selectedODR: null,
  selectedDomain: DomainType.FREQUENCY,
  valueType: 'Peak',
  selectedTraces: [],
  selectedWaterfallEvents: [],
  maxWaterfallEventCount: defaultWaterfallEventCount,
  skipWaterfallEventCount: 0,
  waterfallEventSpeed0Enabled: false,
  selectedOrbitPlotDP: null,
});

/** Settings that charts can follow without new data, so they count as applied as soon as they are chosen. */
export const settingsDrawnAtOnce: readonly VASettingKey[] = ['frequencyUnit', 'valueType', 'selectedMarkNarrowbands'];

/**
 * The speed field shows fewer decimals than the event has. A difference beyond these decimals is no change by the user.
 * A machine that stood still has a speed of 0, unlike an event whose speed isn't known yet.
 */
export const isSpeedJitter = (chosen: VASelectedEvent, next: VASelectedEvent | null): boolean =>
  next !== null &&
  isOnlySelectedEventSpeedHzChanged(chosen, next) &&
  chosen.speedHz !== null &&
  next.speedHz !== null &&
  isLowDecimalPrecisionValuesEqual(chosen.speedHz, next.speedHz, 4);

/** Other sensors start from the defaults, but the window and the way of choosing waterfall events stay. */
export const settingsForNewSensors = (
  defaults: VASettings,
  chosen: VASettings,
  selectedSensors: VASettings['selectedSensors'],
): VASettings => ({
  ...defaults,
  dateTimeRange: chosen.dateTimeRange,
  selectedSensorDatapoint: chosen.selectedSensorDatapoint,
  maxWaterfallEventCount: chosen.maxWaterfallEventCount,
  skipWaterfallEventCount: chosen.skipWaterfallEventCount,
  waterfallEventSpeed0Enabled: chosen.waterfallEventSpeed0Enabled,
  selectedSensors,
});

/** Takes over the listed settings that `source` has. */
export const withSettingsFrom = (
  settings: VASettings,
  source: VASettings,
  keys: readonly VASettingKey[],
): VASettings => {
  const known = keys.filter(key => Object.hasOwn(source, key));
  return { ...settings, ...Object.fromEntries(known.map(key => [key, source[key]])) };
};

let last: { chosen: VASettings; applied: VASettings; keys: readonly VASettingKey[] } | undefined;

/** Keeps the last result, as several watchers compare the same two records at each apply. */
export const changedSettingKeys = (chosen: VASettings, applied: VASettings): readonly VASettingKey[] => {
  if (last?.chosen !== chosen || last.applied !== applied) {
    const keys = (Object.keys(chosen) as VASettingKey[]).filter(key => !deepEqual(chosen[key], applied[key]));
    last = { chosen, applied, keys };
  }
  return last.keys;
};
