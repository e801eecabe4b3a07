// Reads the spectra that a waterfall stacks.
import { dateToEpochMs, getAddedDaysDate } from '@/core/utils/dates';
import {
  defaultWaterfallYAxisUnit,
  fetchEventData,
  getTaWaterfallEvents,
  getWaterfallEventText,
  type TAWaterfallEvent,
  transformPlotDataArray,
  transformWaterfallDataToPlotDataArray,
  waterfallNoEventsFoundError,
  waterfallNoEventsSelectedError,
} from '@/features/workflow/va/public';
import type { WaterfallWidgetQuery, WaterfallWidgetResult } from './types';

/**
 * Counted in days. It steps in only when duration is undefined, so a duration of 0 is kept and not
 * widened to 30.
 */
const usualDays = 30;
const usualEvents = 20;

export const fetchEventsForDPID = (slug: string, query: WaterfallWidgetQuery): Promise<readonly TAWaterfallEvent[]> => {
  const { deviceId, datapointId, duration = usualDays } = query;
  const now = new Date();
  // A duration of 7 gives a window that starts seven days before now. Both ends come from the same
  // reading of the clock.
  const start = dateToEpochMs(getAddedDaysDate(now, -duration));
  return getTaWaterfallEvents(slug, deviceId, start, dateToEpochMs(now), [datapointId]);
};

/** The events that the user has picked; the latest ones as long as nothing was picked. */
const chosenEvents = (all: readonly TAWaterfallEvent[], picked: readonly unknown[] | undefined) => {
  // Taking from the end means the list has to be ordered oldest first. Of 25 events, indexes 5 to
  // 24 stay; a list of 20 or fewer stays whole. An empty pick is not undefined and goes on to the
  // filter below, which then keeps nothing.
  if (!picked) return all.slice(-usualEvents);
  // Both sides are compared as text, so a picked 7 matches an event_id of "7". The result follows
  // the order of the full list, not the order of picking, and picked ids that are not in the list
  // drop out.
  const ids = new Set(picked.map(String));
  return all.filter(({ event_id }) => ids.has(String(event_id)));
};

/** An event without one keeps its place. Otherwise the next spectrum would be read at its speed. */
const fetchSpectrum = async (
  slug: string,
  { deviceId, datapointId }: WaterfallWidgetQuery,
  event: TAWaterfallEvent,
) => {
  const request = { event_id: Number(event.event_id), dpids: [datapointId], unit: defaultWaterfallYAxisUnit };
  return transformWaterfallDataToPlotDataArray(await fetchEventData(slug, deviceId, request))[0] ?? [];
};

const warningFor = (all: readonly unknown[], shown: readonly unknown[], spectra: readonly (readonly unknown[])[]) => {
  // The order of these checks matters. An empty list also leaves nothing shown, so it has to be
  // told apart first, and every() is true for an empty array, so the last check relies on the
  // second one.
  if (all.length === 0) return waterfallNoEventsFoundError;
  if (shown.length === 0) return waterfallNoEventsSelectedError;
  return spectra.every(points => points.length === 0) ? 'No data found for selected events' : undefined;
};

export const fetchWaterfall = async (
  slug: string,
  query: WaterfallWidgetQuery,
  all: readonly TAWaterfallEvent[],
  picked: readonly unknown[] | undefined,
): Promise<Omit<WaterfallWidgetResult, 'chartOptionIndex' | 'chartSettings'>> => {
  const shown = chosenEvents(all, picked);
  // Promise.all keeps the order of the events shown, whichever request ends first. A single failed
  // request rejects the whole waterfall.
  const spectra = await Promise.all(shown.map(event => fetchSpectrum(slug, query, event)));
  return {
    chartData: { plotDataArray: transformPlotDataArray(spectra), eventArray: [...shown] },
    deviceName: query.deviceName,
    allEventList: all.map(event => ({ id: String(event.event_id), name: getWaterfallEventText(event) })),
    warning: warningFor(all, shown, spectra),
  };
};
