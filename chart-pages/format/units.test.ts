import { frequencyText, toValueType, valueFactor } from './units';

test.each([
  ['Hz', 25, '50.13 Hz'],
  ['CPM', 25, '3007.5 CPM'],
  ['Orders', 25, '2 Orders'],
  // Without a running speed nobody can count its multiples.
  ['Orders', 0, '50.13 Hz'],
  ['Orders', undefined, '50.13 Hz'],
])('a frequency in %s at a speed of %p', (unit, speedHz, text) =>
  expect(frequencyText(50.125, unit, speedHz)).toBe(text),
);

test('amplitudes change from each form into each other', () => {
  expect(valueFactor('RMS', 'Peak-to-Peak')).toBeCloseTo(2.828);
  expect(valueFactor('Peak-to-Peak', toValueType('unknown'))).toBe(0.5);
});
