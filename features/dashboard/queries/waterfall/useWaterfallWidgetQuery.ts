/*
 * Answers the query of a waterfall widget and lets the user's picks change which spectra it reads.
 * Picks arrive through the native event emitter under a name made from the chart's index, are kept
 * as state, and come back in as an argument of the query hook. The list of events is held as a
 * promise for each occasion, while a new pick only renews the function given to useAnswer, which
 * then finds that promise still there.
 */
import { useCallback, useEffect, useMemo, useState } from 'react';
import { eventDashboardWaterfallEventIdsUpdate, nativeEventEmitter } from '@/core/config/events';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { formattedErrorMessage } from '@/core/utils/errors';
import type { TAWaterfallEvent } from '@/features/workflow/va/public';
import type { QueryMap } from '../../widgets/types';
import { useAnswer, type WidgetQueryOutput } from '../useAnswer';
import { fetchEventsForDPID, fetchWaterfall } from './fetchWaterfall';
import type { WaterfallWidgetQuery, WaterfallWidgetResult } from './types';

/** What the user has ticked in the sheet of this widget; nothing before the first time. */
export const usePickedEvents = (chartOptionIndex: number) => {
  const [picked, pick] = useState<readonly unknown[]>();
  useEffect(() => {
    const picking = eventDashboardWaterfallEventIdsUpdate(chartOptionIndex);
    // The state setter is itself the listener, so whatever array is emitted becomes the new pick
    // as it is.
    nativeEventEmitter.addListener(picking, pick);
    // Removal needs the same name and the same function as the adding. Without it, a changed index
    // would leave this widget listening to its former chart too.
    return () => nativeEventEmitter.removeListener(picking, pick);
  }, [chartOptionIndex]);
  return picked;
};

/** Reads the list of events once for each occasion. When the user picks other events, only their spectra are read. */
const useEvents = (slug: string, query: WaterfallWidgetQuery) =>
  useMemo(() => {
    // Lives in the closure of the memo, so a new slug or query starts without a known list.
    let known: { occasion: string; events: Promise<readonly TAWaterfallEvent[]> } | undefined;
    return (occasion: string) => {
      // The promise is stored, not its result, so a second call for the same occasion shares a
      // request that is still running.
      if (known?.occasion !== occasion) known = { occasion, events: fetchEventsForDPID(slug, query) };
      const { events } = known;
      // Forget a failed list, so that the next pick reads it again.
      events.catch(() => (known = undefined));
      return events;
    };
  }, [slug, query]);

export const useWaterfallWidgetQuery = (
  chartOptionIndex: number,
  queryMap: QueryMap,
  picked: readonly unknown[] | undefined,
  slug: string,
): WidgetQueryOutput<WaterfallWidgetResult> => {
  const query = queryMap.query as WaterfallWidgetQuery;
  const { chartSettings } = queryMap;
  const readEvents = useEvents(slug, query);
  // The pick is a dependency here but not of useEvents. Picking therefore gives a new function,
  // yet keeps the list that was already read.
  const ask = useCallback(
    async (occasion: string) => {
      try {
        const result = await fetchWaterfall(slug, query, await readEvents(occasion), picked);
        return { ...result, chartOptionIndex, chartSettings };
      } catch (error) {
        VTBugsnag.notify('Error in dashboard waterfall query resolution:', error);
        throw new Error(formattedErrorMessage(null, 'something went wrong', 'fetching waterfall data'), {
          cause: error,
        });
      }
    },
    [slug, query, readEvents, picked, chartOptionIndex, chartSettings],
  );
  // An empty slug hands over no function, so nothing is requested for it.
  return useAnswer(slug ? ask : undefined);
};
