// What the portal's addresses say.
import { settings } from '../config/settings';
import { deviceIdOf } from '../records/sensorIds';

/** The first label of the portal's host: the deployment's environment. */
export const getEnvName = (basePath: string | undefined = settings.BASE_PATH): string =>
  (basePath ?? '').replace(/^.*:\/\//s, '').split(/[./:]/)[0] ?? '';

const afterBaseURL = (url: string, basePath = settings.BASE_PATH): string | undefined => {
  const place = url.indexOf(basePath);
  return place < 0 ? undefined : url.slice(place + basePath.length);
};

export const getSlugAfterBaseURL = (url: string): string | undefined => afterBaseURL(url)?.split(/[/?#]/)[0];

/** The path segment after the first "devices" below the organisation. */
export const extractDeviceIdFromURL = (url: string): string | undefined => {
  const slug = getSlugAfterBaseURL(url);
  const segments = afterBaseURL(url)?.split(`${slug}/`)[1]?.split('/') ?? [];
  const place = segments.indexOf('devices');
  return place < 0 ? undefined : deviceIdOf(segments[place + 1])?.toString();
};

/** A part of an address as people read it. One with a "%" of its own may not be encoded. */
export const decodeText = (text: string): string => {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
};

/** The file name of a signed link, or the time when the link names no PDF. */
export const extractPDFName = (url: string): string =>
  decodeText(/\/([^/]+\.pdf)\?/i.exec(url)?.[1] ?? new Date().toISOString().replace(/[.:]/g, '_'));

export const isNetworkUri = (text: string): boolean => /^https?:\/\//.test(text);
