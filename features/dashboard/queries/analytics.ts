import type { Query } from '@cubejs-client/core';
import { createContext, useCallback, useContext } from 'react';
import { askAnalytics, type getAnalyticsApi } from '@/core/http';
import { useAnswer } from './useAnswer';

/** The client of the organisation on screen. */
export const AnalyticsClient = createContext<ReturnType<typeof getAnalyticsApi> | null>(null);

export const useAnalyticsQuery = (query: unknown) => {
  const client = useContext(AnalyticsClient);
  const ask = useCallback(() => askAnalytics(client!, query as Query), [client, query]);
  return useAnswer(client && query ? ask : undefined);
};
