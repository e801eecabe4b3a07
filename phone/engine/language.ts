// Makes Node's own language that of phones' engine: what is missing there goes, and what it brings comes. Run as text
// inside the engine, so that all it makes belongs there.

const missing = `
  const iterators = Object.getPrototypeOf(Object.getPrototypeOf([].values()));
  const typedArrays = Object.getPrototypeOf(Uint8Array.prototype);
  for (const [owner, names] of [
    [Array.prototype, ['toSorted']],
    [typedArrays, ['toReversed', 'toSorted', 'with']],
    [Object, ['groupBy']],
    [Map, ['groupBy']],
    [Array, ['fromAsync']],
    [Promise, ['withResolvers', 'try']],
    [iterators, ['map', 'filter', 'take', 'drop', 'flatMap', 'reduce', 'toArray', 'forEach', 'some', 'every', 'find']],
    [globalThis, ['WebAssembly', 'SharedArrayBuffer', 'Atomics', 'Iterator', 'console']],
  ]) for (const name of names) delete owner[name];
`;

const encoder = `
  globalThis.TextEncoder = class TextEncoder {
    encoding = 'utf-8';
    encode(text = '') {
      const bytes = unescape(encodeURIComponent(String(text).toWellFormed()));
      return Uint8Array.from(bytes, sign => sign.charCodeAt(0));
    }
    encodeInto(text, target) {
      const bytes = this.encode(text);
      target.set(bytes.subarray(0, target.length));
      return { read: text.length, written: Math.min(bytes.length, target.length) };
    }
  };
`;

export const languageOfPhones = `{${encoder}${missing}}`;
