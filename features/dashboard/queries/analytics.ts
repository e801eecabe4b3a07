import type { Query } from '@cubejs-client/core';
import { createContext, useCallback, useContext } from 'react';
import { askAnalytics, type getAnalyticsApi } from '@/core/api/analytics';
import { withGaps } from './gaps';
import { useAnswer } from './useAnswer';

/** The client of the organisation on screen. */
export const AnalyticsClient = createContext<ReturnType<typeof getAnalyticsApi> | null>(null);

/** Days are cut where they begin here, unless whoever made the widget has chosen a place. */
const inOwnZone = (query: unknown): Query => {
  const stored = query as Query;
  return { ...stored, timezone: stored.timezone || new Intl.DateTimeFormat().resolvedOptions().timeZone };
};

export const useAnalyticsQuery = (query: unknown) => {
  const client = useContext(AnalyticsClient);
  const ask = useCallback(async () => withGaps(await askAnalytics(client!, inOwnZone(query))), [client, query]);
  return useAnswer(client && query ? ask : undefined);
};
