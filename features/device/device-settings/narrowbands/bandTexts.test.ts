import { bandName, bandRange, thresholds } from './bandTexts';

test.each([
  [{ cfmin: 0.8, cfmax: 1.2, fmin: 10, fmax: 20 }, '0.8-1.2 X'],
  [{ cfmin: 0, cfmax: 1.2, fmin: 10, fmax: 1000.123456 }, '10 -1000.1235 Hz'],
  [{ fmin: null, fmax: 50 }, '0 -50 Hz'],
  [{ fmin: null, fmax: null }, '0-0'],
])('a band of %j reads "%s"', (range, text) => expect(bandRange({ name: '1X, X', ...range })).toBe(text));

test('the axis is left out of the name', () => expect(bandName({ name: 'Bearing, outer, X' })).toBe('Bearing, outer'));

test.each([
  [{ alert_low: 2, alert_warn: -1, alert_error: 0 }, ['2', '--', '0', '--']],
  [{}, ['--', '--', '--', '--']],
  [null, ['--', '--', '--', '--']],
])('thresholds %j read %j', (alerts, texts) => expect(thresholds(alerts).map(({ text }) => text)).toEqual(texts));
