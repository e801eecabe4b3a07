// Adds methods that the page uses and old system web views lack. Users who ignore the warning about such a web view
// still get their charts.
const add = (owner: object, name: string, method: (...args: never[]) => unknown) => {
  if (!(name in owner)) Object.defineProperty(owner, name, { value: method, writable: true, configurable: true });
};

export const helpOlderWebViews = (): void => {
  add(Array.prototype, 'at', function (this: unknown[], place: number) {
    return this[place < 0 ? this.length + place : place];
  });
  add(Array.prototype, 'findLast', function (this: unknown[], test: (item: unknown, place: number) => boolean) {
    for (let place = this.length - 1; place >= 0; place -= 1) if (test(this[place], place)) return this[place];
    return undefined;
  });
  add(Array.prototype, 'flatMap', function (this: unknown[], make: (item: unknown, place: number) => unknown) {
    return ([] as unknown[]).concat(...this.map((item, place) => make(item, place)));
  });
  add(Object, 'fromEntries', (entries: Iterable<[string, unknown]>) => {
    const record: Record<string, unknown> = {};
    for (const [name, value] of entries) record[name] = value;
    return record;
  });
  add(window, 'queueMicrotask', (task: () => void) => void Promise.resolve().then(task));
  add(String.prototype, 'replaceAll', function (this: string, what: string | RegExp, by: string) {
    return typeof what === 'string' ? this.split(what).join(by) : this.replace(what, by);
  });
};
