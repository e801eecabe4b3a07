// Intl, dates and letter cases: phones ask their system, this engine asks the world.
import { provide } from './engine';
import { ask } from './wire';

/** Options may hold what can't cross the wire. */
const copied = (options: unknown): unknown => (options === undefined ? undefined : JSON.parse(JSON.stringify(options)));

const intlClass = (name: string, methods: string[]) => {
  function Made(this: object, locale?: string, options?: object): object {
    // Called without `new`, it makes the object all the same, as `Intl.NumberFormat()` does in the
    // standard.
    if (!new.target) return new (Made as unknown as new (locale?: string, options?: object) => object)(locale, options);
    const call = (method: string, args: unknown[]) => {
      // Dates cross the wire as milliseconds: `new Date(0)` is sent as 0.
      const given = args.map(arg => (arg instanceof Date ? arg.getTime() : arg));
      return ask('intl', { name, locale, options: copied(options), method, args: given });
    };
    // The methods lie on the object itself and don't use `this`, so they can be handed on alone,
    // as in `names.sort(collator.compare)`.
    for (const method of [...methods, 'resolvedOptions'])
      Object.defineProperty(this, method, { value: (...args: unknown[]) => call(method, args) });
    return this;
  }
  // A single locale and a list both come back as a list: 'de' gives ['de'], and ['de', 'fr'] stays
  // as it is.
  Made.supportedLocalesOf = (locales: string | string[]) => [locales].flat();
  return Made;
};
provide('Intl', {
  Collator: intlClass('Collator', ['compare']),
  DateTimeFormat: intlClass('DateTimeFormat', ['format', 'formatToParts']),
  NumberFormat: intlClass('NumberFormat', ['format', 'formatToParts']),
  getCanonicalLocales: (locales: string | string[]) => [locales].flat(),
});

type Method = (this: string, ...args: unknown[]) => unknown;
const texts = String.prototype as unknown as Record<string, Method>;
/**
 * An empty text matches too, so it isn't sent over the wire.
 */
const letters = /^[\p{ASCII}]*$/u;
const askText = (method: string): Method =>
  function (...args) {
    return ask('text', { text: String(this), method, args: copied(args) });
  };
texts.localeCompare = askText('localeCompare');
for (const method of ['toUpperCase', 'toLowerCase', 'toLocaleUpperCase', 'toLocaleLowerCase', 'normalize']) {
  // The engine's own method has to be taken before it is replaced below; looked up later, it would
  // be the replacement calling itself. 'abc' goes to `simple`, 'é' goes to `full`.
  const [simple, full] = [texts[method]!, askText(method)];
  // Plain letters are dealt with at once.
  texts[method] = function (...args) {
    return (letters.test(String(this)) ? simple : full).apply(this, args);
  };
}

// `Intl` is looked up at each call and is the one provided above, so numbers are formatted by the
// world as well. `Number(this)` unwraps the object that `this` may be here.
Number.prototype.toLocaleString = function (...options) {
  return new Intl.NumberFormat(...options).format(Number(this));
};
const dates = Date.prototype as unknown as Record<string, (this: Date, ...args: unknown[]) => unknown>;
for (const method of ['toLocaleString', 'toLocaleDateString', 'toLocaleTimeString'])
  dates[method] = function (...args) {
    // Only the point in time and the arguments are sent; the text is made on the other side.
    return ask('date', { time: this.getTime(), method, args: copied(args) });
  };
