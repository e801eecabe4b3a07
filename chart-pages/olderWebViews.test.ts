import { helpOlderWebViews } from './olderWebViews';

Object.assign(globalThis, { window: globalThis });

it.each<[string, object, string, () => unknown]>([
  ['flatMap', Array.prototype, 'flatMap', () => [1, 2].flatMap(n => (n === 1 ? [n, [n]] : n))],
  ['fromEntries', Object, 'fromEntries', () => Object.fromEntries(new Map([['a', 1]]))],
  ['at', Array.prototype, 'at', () => [[1, 2].at(-1), [1].at(3)]],
  ['findLast', Array.prototype, 'findLast', () => [1, 2, 3].findLast(n => n < 3)],
  ['replaceAll', String.prototype, 'replaceAll', () => 'a.b.c'.replaceAll('.', '-')],
])('%s does the same where a web view lacks it', (_, owner, name, use) => {
  const own = Object.getOwnPropertyDescriptor(owner, name)!;
  const expected = use();
  Reflect.deleteProperty(owner, name);
  helpOlderWebViews();
  const done = use();
  Object.defineProperty(owner, name, own);
  expect(done).toEqual(expected);
});
