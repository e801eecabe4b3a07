// Client of the analytics query service for one organisation.
import '@/core/phone/randomness';
import cube, { type CubeApi, type Query, type ResultSet } from '@cubejs-client/core';
import { settings } from '@/core/config/settings';
import { getCurrentSession } from '@/core/identity/session';
import { noteUser } from '@/core/identity/storedSession';
import { RequestError } from './requestError';
import { generalTimeoutMs, retryableTimedOut } from './timeLimit';

// Asked for at each request, so that a refreshed session is picked up.
const bearerToken = async (): Promise<string> => `Bearer ${(await getCurrentSession()).idToken.jwtToken}`;

export const getAnalyticsApi = (slug: string): CubeApi =>
  cube(bearerToken, { apiUrl: `${settings.ANALYTICS_API_URL}/${slug}/v1` });

export const getCubejsApi = getAnalyticsApi;

/** This client has failures of its own kind. Told like all others, they can be judged like all others. */
const inOurTerms = (error: unknown): RequestError => {
  const { message, status } = error as { message?: string; status?: number };
  return new RequestError(message ?? 'No answer', status ? { status, data: { message } } : undefined);
};

/**
 * Gives up when the service has been silent for a minute. A long query is fine as long as the service keeps reporting
 * that it computes.
 */
export const askAnalytics = async (client: CubeApi, query: Query): Promise<ResultSet> => {
  const isSameUser = noteUser();
  const ending = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let endInSilence = (_: Error): void => undefined;
  const silence = new Promise<never>((_, reject) => (endInSilence = reject));
  const end = () => {
    endInSilence(new Error(retryableTimedOut));
    ending.abort();
  };
  const wait = () => {
    clearTimeout(timer);
    // Each report is followed by a further request, with the token of whoever is signed in then.
    if (isSameUser()) timer = setTimeout(end, generalTimeoutMs);
    else end();
  };
  wait();
  const answer = client.load(query, { progressCallback: wait, signal: ending.signal }).catch((error: unknown) => {
    throw inOurTerms(error);
  });
  return Promise.race([answer, silence]).finally(() => clearTimeout(timer));
};
