// Cuts out of a text what nobody but its owner may read. Logs are mailed and uploaded, crash notes sent.
const hidden = '…';

const secretInJson = /((?:\\?")[^"\\]*(?:pass(?:word|code|phrase)?|pwd|secret|token|authorization|api_?key)\\?"\s*:\s*\\?")[^"\\]*/gi;

/** Queries of addresses (signed links, one-time codes), bearers, tokens, and values with a secret's name. */
export const withoutSecrets = (text: string): string =>
  text
    .replace(/(\w+:\/\/[^\s?#]*)[?#][^\s"']*/g, '$1')
    .replace(/Bearer(\s|%20)+[^\s"',;]+/gi, `Bearer ${hidden}`)
    .replace(/\beyJ[\w-]+(\.[\w-]+)+/g, hidden)
    .replace(secretInJson, `$1${hidden}`);
