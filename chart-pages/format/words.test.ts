import { groupOf, wordOf } from './words';

test.each([
  ['ALERT_ERROR', 'High'],
  ['2026-12-14T00:00:00.000', '14 Dec 26'],
  ['2026-12-14', '14 Dec 26'],
  ['2026-12-14T13:05:00.000', '14 Dec 26 1:05 PM'],
  ['2026-12-14 is a name', '2026-12-14 is a name'],
  ['\u2205', '--'],
  [0, '0'],
])('%j reads "%s"', (value, text) => expect(wordOf(value).replaceAll(/\s/g, ' ')).toBe(text));

test('groups by several things keep their numbers whole', () =>
  expect(groupOf('ALERT_FATAL,Pump 3,1,000')).toBe('Critical, Pump 3,1,000'));
