/*
 * Checks how numbers, numeric strings and plain words turn into display text, with and without a
 * unit. All three formatters are called with literal values and share no state between cases.
 */
import { figureText, readingText, shortNumber } from './numbers';

test.each([
  [4.83217, '4.832'],
  [-0.000123456, '-0.0001235'],
  [1482.37, '1482'],
  [123456.7, '123457'],
  [98765432, '98765432'],
  ['12.50', '12.5'],
  ['', '0'],
])('%j is written as %s', (value, text) => expect(shortNumber(value)).toBe(text));

// Below 1 the given decimals are passed over: 0.0042137 with two would read 0.00, so four
// significant digits stay.
test.each([
  [null, 'mm/s', undefined, '--'],
  ['RUNNING', 'mm/s', undefined, 'RUNNING'],
  [3.14159, 'mm/s', 2, '3.14 mm/s'],
  [0, '', 2, '0'],
  [42, 'degree-C', undefined, '42 °C'],
  [0.25, 'inches/second', undefined, '0.25 in/s'],
  [0.0042137, 'g', 2, '0.004214 g'],
  [-0.0042137, 'g', 2, '-0.004214 g'],
])('a reading of %j reads as it should', (value, unit, decimals, text) =>
  expect(readingText(value, unit, decimals)).toBe(text),
);

test.each([
  [0.0042137, '0.004214'],
  [1234.567, '1,234.57'],
  [0, '0'],
  [null, '--'],
  ['RUNNING', 'RUNNING'],
])('the figure %j is shown as %s', (value, text) => expect(figureText(value, true)).toBe(text));
