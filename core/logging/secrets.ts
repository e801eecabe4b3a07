// Cuts out of a text what nobody but its owner may read. Logs are mailed and uploaded, crash notes sent.
export const hidden = '…';

/** Fields whose values stay out of every log, whether they come as an object or as JSON text. */
export const isSecretName = (name: string) =>
  /pass(word|code|phrase)?$|pwd$|secret|token|authorization|^headers$|credential|api_?key/i.test(name);

// The quotes of JSON within JSON are escaped.
const textInJson = /(\\?"([^"\\]*)\\?"\s*:\s*\\?")[^"\\]*/g;

/** Queries of addresses (signed links, one-time codes), bearers, tokens, and values with a secret's name. */
export const withoutSecrets = (text: string): string =>
  text
    .replace(/(\w+:\/\/[^\s?#]*)[?#][^\s"']*/g, '$1')
    .replace(/Bearer(\s|%20)+[^\s"',;]+/gi, `Bearer ${hidden}`)
    .replace(/\beyJ[\w-]+(\.[\w-]+)+/g, hidden)
    .replace(textInJson, (whole: string, start: string, name: string) => (isSecretName(name) ? start + hidden : whole));
