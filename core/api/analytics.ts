// Client of the analytics query service for one organisation.
import cube, { type CubeApi } from '@cubejs-client/core';
import { settings } from '@/core/config/settings';
import { getCurrentSession } from '@/core/identity/session';

// Asked for at each request, so that a refreshed session is picked up.
const bearerToken = async (): Promise<string> => `Bearer ${(await getCurrentSession()).idToken.jwtToken}`;

export const getAnalyticsApi = (slug: string): CubeApi =>
  cube(bearerToken, { apiUrl: `${settings.ANALYTICS_API_URL}/${slug}/v1` });

/** The name under which dashboards ask for it. */
export const getCubejsApi = getAnalyticsApi;
