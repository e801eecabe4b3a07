import { readingText, shortNumber } from './numbers';

test.each([
  [4.83217, '4.832'],
  [-0.000123456, '-0.0001235'],
  [1482.37, '1482'],
  [123456.7, '123457'],
  [98765432, '98765432'],
  ['12.50', '12.5'],
  ['', '0'],
])('%j is written as %s', (value, text) => expect(shortNumber(value)).toBe(text));

test.each([
  [null, 'mm/s', undefined, '--'],
  ['RUNNING', 'mm/s', undefined, 'RUNNING'],
  [3.14159, 'mm/s', 2, '3.14 mm/s'],
  [0, '', 2, '0'],
])('a reading of %j reads as it should', (value, unit, decimals, text) =>
  expect(readingText(value, unit, decimals)).toBe(text),
);
