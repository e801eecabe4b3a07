// The six REST services of the platform and which of them serves a path.
import { settings } from '@/core/config/settings';

/** What a caller passes to force a service; the notification service is only reached by its path. */
export const APIServices = {
  HOST: settings.HOST_API,
  VA: settings.VA_API,
  ACTIVITY_LOGS: settings.ACTIVITY_LOGS_API,
  DEVICE: settings.DEVICE_API,
  GEN_AI: settings.GEN_AI_API,
} as const;

interface ApiEndpoint {
  name: string;
  endpoint: string;
}

export const createEndpoint = (name: string, endpoint: string): ApiEndpoint => ({ name, endpoint });

export const apiTable: readonly ApiEndpoint[] = [
  createEndpoint(settings.HOST_API, settings.HOST_URL),
  createEndpoint(settings.DEVICE_API, settings.DEVICE_URL),
  createEndpoint(settings.ACTIVITY_LOGS_API, settings.ACTIVITY_LOGS_URL),
  createEndpoint(settings.VA_API, settings.VA_URL),
  createEndpoint(settings.NOTIF_API, settings.NOTIF_URL),
  createEndpoint(settings.GEN_AI_API, settings.GEN_AI_URL),
];

// The first row with a word in the path wins: vibration analysis serves some paths below a device.
const routes: readonly (readonly [words: readonly string[], service: string])[] = [
  [['activity_logs'], settings.ACTIVITY_LOGS_API],
  [
    ['narrowbands', 'narrowbands_list', 'event_data', 'time_domain_analysis', 'narrowband_data', 'orbit_plot'],
    settings.VA_API,
  ],
  [['device', 'generic_dashboard', 'battery_status', 'firmware'], settings.DEVICE_API],
  [['notif_token'], settings.NOTIF_API],
  [['powertrain'], settings.DEVICE_API],
];

// An organisation's slug may itself hold one of the words, so it is left out of the search.
const withoutSlug = (path: string): string => path.replace(/^orgs\/(?:[\w-]+\/)?/, '');

export const getAPIName = (path: string, service?: string | null): string => {
  if (service) {
    console.info(`Using service = ${service}`);
    return service;
  }
  const text = withoutSlug(path).toLowerCase();
  return routes.find(([words]) => words.some(word => text.includes(word)))?.[1] ?? settings.HOST_API;
};
