// Reads the query of a link.
import { decodeText } from '@/core/utils/urls';
import type { IncomingLink } from './actions';

const values = /([?&][^=&#]+=)[^&#]*/g;

/** A link as it may stand in a log: passwords, codes and addresses ride in its query. */
export const withoutSecrets = (url: string): string => url.replace(values, '$1***');

export const describeLink = ({ url }: IncomingLink): string => withoutSecrets(url);

/** Every value by its key, the last one of a key that occurs twice. Throws on a text that is no absolute address. */
export const getQueryVariable = (url: string): Record<string, string> => {
  const found = Object.fromEntries(new URL(url).searchParams);
  console.debug(`getQueryVariable params: ${Object.keys(found).join(', ')}`);
  return found;
};

/** The first value of a key: "" when it has none, null when the key is absent. */
export const stripQueryParams = (name: string, url: string): string | null => {
  const key = name.replace(/[[\]]/g, '\\$&');
  const found = new RegExp(`[?&]${key}(?:=([^&#]*)|&|#|$)`).exec(url);
  return found && decodeText((found[1] ?? '').replace(/\+/g, ' '));
};
