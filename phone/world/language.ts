// Answers for the engine, which has no language data of its own.
import type { Handlers } from './wire';

type Methods = Record<string, (...args: unknown[]) => unknown>;
interface IntlQuestion {
  name: 'Collator' | 'DateTimeFormat' | 'NumberFormat';
  locale?: string;
  options?: object;
  method: string;
  args: unknown[];
}

const classes = Intl as unknown as Record<IntlQuestion['name'], new (locale?: string, options?: object) => Methods>;
const intl = ({ name, locale, options, method, args }: IntlQuestion) =>
  new classes[name](locale, options)[method]!(...args);
const text = ({ text: own, method, args }: { text: string; method: string; args: unknown[] }) =>
  (own as unknown as Methods)[method]!(...args);
const date = ({ time, method, args }: { time: number; method: string; args: unknown[] }) =>
  (new Date(time) as unknown as Methods)[method]!(...args);

export const language: Handlers = { intl, text, date };
