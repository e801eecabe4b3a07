// Cuts out of a text what nobody but its owner may read. Logs are mailed and uploaded, crash notes sent.
export const hidden = '…';

/** Fields whose values stay out of every log, whether they come as an object or as JSON text. */
export const isSecretName = (name: string) =>
  /pass(word|code|phrase)?$|pwd$|secret|token|authorization|^headers$|credential|api_?key/i.test(name);

// The quotes of JSON within JSON are escaped.
const textInJson = /(\\?"([^"\\]*)\\?"\s*:\s*\\?")[^"\\]*/g;

/** What follows the path of an address: signatures, one-time codes. */
const withoutQuery = (address: string): string => address.replace(/[?#].*$/, '');

const withoutToken = (word: string): string => (word.includes('.') ? hidden : word);

/**
 * Queries of addresses (signed links, one-time codes), bearers, tokens, and values with a secret's name.
 * Every pattern takes a word whole once it has begun: one that looks back would hold the app over a long word.
 */
export const withoutSecrets = (text: string): string =>
  text
    .replace(/\b\w+:\/\/[^\s"']*/g, withoutQuery)
    .replace(/Bearer(\s|%20)+[^\s"',;]+/gi, `Bearer ${hidden}`)
    .replace(/\beyJ[\w.-]+/g, withoutToken)
    .replace(textInJson, (whole: string, start: string, name: string) => (isSecretName(name) ? start + hidden : whole));
