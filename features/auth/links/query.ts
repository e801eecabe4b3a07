// Reads the query of a link.
import type { IncomingLink } from './actions';

const secretValues = /([?&](?:password|code)=)[^&#]*/gi;

/** A link as it may stand in a log. */
export const withoutSecrets = (url: string): string => url.replace(secretValues, '$1***');

const masked = (values: Record<string, string>): Record<string, string> => ({
  ...values,
  ...('password' in values && { password: '***' }),
  ...('code' in values && { code: '***' }),
});

const describeQuery = (values: Record<string, string>): string => JSON.stringify(masked(values));

export const describeLink = <T extends IncomingLink>(link: T): string =>
  JSON.stringify({ ...link, url: withoutSecrets(link.url), otherInfo: masked(link.otherInfo) });

/** Every value by its key, the last one of a key that occurs twice. Throws on a text that is no absolute address. */
export const getQueryVariable = (url: string): Record<string, string> => {
  const values = Object.fromEntries(new URL(url).searchParams);
  console.debug(`getQueryVariable params: ${describeQuery(values)}`);
  return values;
};

const decode = (value: string): string => {
  const text = value.replace(/\+/g, ' ');
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
};

/** The first value of a key: "" when it has none, null when the key is absent. */
export const stripQueryParams = (name: string, url: string): string | null => {
  const key = name.replace(/[[\]]/g, '\\$&');
  const found = new RegExp(`[?&]${key}(?:=([^&#]*)|&|#|$)`).exec(url);
  return found && decode(found[1] ?? '');
};
