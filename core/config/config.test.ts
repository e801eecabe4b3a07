/*
 * Checks the fixed values, the event emitter and the start-up check of the settings. Most cases
 * read what the modules computed on import; the last loads the settings module afresh for each
 * table, because it chooses its settings once, while loading.
 */
import { MIN_DATE_FOR_DATE_PICKER, tncURL, UL_DEVICE_DETAILS_REG_EX } from './constants';
import { LogLevels } from './enums';
import { appEvent, nativeEventEmitter } from './events';
import { localSettings } from './localSettings';

it('names log levels both ways', () => expect([LogLevels[4], LogLevels.DEBUG]).toEqual(['DEBUG', 4]));

it('offers local midnight as the first day of a picker', () =>
  expect(MIN_DATE_FOR_DATE_PICKER.toString()).toContain('Jan 01 2020 00:00:00'));

it('builds portal pages on the address of the deployment', () =>
  expect(tncURL).toMatch(/^http.*[^/]\/legal\/terms-and-conditions$/));

// The id must be digits and the tab one of those listed, so "abc" and "alarms" give no match.
// slice(1) drops the full match and keeps the two groups.
it.each([
  ['https://dev.portal.test/acme/devices/123/data?x=1', ['123', 'data']],
  ['https://dev.portal.test/acme/devices/abc/data', []],
  ['https://dev.portal.test/acme/devices/123/alarms', []],
])('reads a device and its tab from %p', (link, expected) =>
  expect(UL_DEVICE_DETAILS_REG_EX.exec(link)?.slice(1) ?? []).toEqual(expected),
);

it('hands an event to every handler of its name, whoever registered it, until all are dropped', () => {
  const taken: unknown[] = [];
  const event = appEvent<string>('event.a');
  nativeEventEmitter.addListener(event, payload => taken.push(`first ${payload}`));
  nativeEventEmitter.addListener(event, payload => taken.push(`second ${payload}`));
  nativeEventEmitter.emit(event, 'x');
  nativeEventEmitter.emit(appEvent<string>('event.b'), 'x');
  nativeEventEmitter.removeAllListeners(event);
  nativeEventEmitter.emit(event, 'y');
  expect(taken).toEqual(['first x', 'second x']);
});

it('refuses to start with a table that leaves out a service, whose requests would else go to another one', () => {
  const start = (table: object) => {
    Object.assign(globalThis, { __SETTINGS__: table });
    try {
      jest.isolateModules(() => void require('./settings'));
    } finally {
      // Runs after a throw too, so that no later import finds this table.
      delete globalThis.__SETTINGS__;
    }
  };
  // An undefined and an empty value both count as missing, and the message names them in the order
  // of the services.
  expect(() => start({ ...localSettings(), VA_URL: undefined, GEN_AI_API: '' })).toThrow(/VA_URL, GEN_AI_API$/);
  expect(() => start(localSettings())).not.toThrow();
});
