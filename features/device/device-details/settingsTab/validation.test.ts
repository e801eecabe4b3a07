/*
 * Tries names on the pattern alone: 64 characters pass, while 65, outer spaces, a dot or an umlaut
 * fail.
 */
import { validation } from './validation';

test.each([
  ['P', true],
  ['Pump 3, drive-end_A', true],
  ['x'.repeat(64), true],
  ['x'.repeat(65), false],
  [' Pump', false],
  ['Pump ', false],
  ['Pump 3.1', false],
  ['Pümp', false],
])('a sensor may be called "%s": %s', (name, isAllowed) =>
  expect((validation.name.pattern as { value: RegExp }).value.test(name)).toBe(isAllowed),
);
