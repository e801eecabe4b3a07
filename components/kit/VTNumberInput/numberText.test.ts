import { readDecimalMark } from '@/core/phone/decimalMark';
import { filteredText, finishedText, type NumberRules } from './numberText';
import { plainNumber } from './plainNumber';

jest.mock('@/core/phone/decimalMark');

test.each([
  ['1,800', 1800, 1.8],
  ['-1,800', -1800, -1.8],
  ['12,345,678', 12_345_678, Number.NaN],
  ['1,234.5', 1234.5, 1234.5],
  ['1.234,5', 1234.5, 1234.5],
  ['0,5', 0.5, 0.5],
  ['0,125', 0.125, 0.125],
  ['24,50', 24.5, 24.5],
  ['1800,125', 1800.125, 1800.125],
  ['1.800', 1.8, 1.8],
  ['1,234,5', Number.NaN, Number.NaN],
  ['1 800', 1800, 1800],
  ['1\u202f234\u202f567,5', 1_234_567.5, 1_234_567.5],
  ["1'800.5", 1800.5, 1800.5],
  ['18 00', Number.NaN, Number.NaN],
])('"%s" means %d where the decimals have a point, and %d where they have a comma', (typed, byPoint, byComma) => {
  const meant = ['.', ','].map(mark => {
    jest.mocked(readDecimalMark).mockReturnValue(mark);
    return Number(plainNumber(typed));
  });
  expect(meant).toEqual([byPoint, byComma]);
});

beforeEach(() => jest.mocked(readDecimalMark).mockReturnValue('.'));

const typed = (keys: string, rules: NumberRules): string[] => {
  let shown = '';
  return Array.from(keys, key => (shown = filteredText(shown + key, shown, rules)));
};

const count = { minValue: 0, maxValue: 9999 };
const decimal = { acceptDecimal: true, decimalPlacesAllowed: 4 };

test.each<[string, NumberRules, string[]]>([
  ['12345', count, ['1', '12', '123', '1234', '9999']],
  ['5.', count, ['5', '5']],
  ['5-', count, ['5', '0']],
  ['007', count, ['0', '0', '7']],
  ['0.5', decimal, ['0', '0.', '0.5']],
  ['1..', decimal, ['1', '1.', '1.']],
  ['.5', decimal, ['0.', '0.5']],
  ['1,234,5', decimal, ['1', '1,', '1,2', '1,23', '1,234', '1,234,', '1,234,5']],
  ['0,5', decimal, ['0', '0,', '0,5']],
  ['1,8', count, ['1', '1', '18']],
  ['-3,5', { ...decimal, acceptNegative: true }, ['-', '-3', '-3,', '-3,5']],
])('typing %s', (keys, rules, expected) => {
  expect(typed(keys, rules)).toEqual(expected);
});

test.each<[string, NumberRules, string]>([
  ['00.25', decimal, '0.25'],
  ['.5', decimal, '0.5'],
  ['  12 ', count, '12'],
  ['', count, ''],
  ['', { ...count, allowBlank: true }, ''],
  ['0.', count, '0'],
  ['1..2', decimal, 'before'],
  ['1,800', count, '1800'],
  ['1 800', count, '1800'],
  ['\u22125', { ...decimal, acceptNegative: true }, '-5'],
])('"%s" shows clean', (text, rules, expected) => {
  expect(filteredText(text, 'before', rules)).toBe(expected);
});

test.each<[string, NumberRules, string]>([
  ['0', { minValue: 1 }, '1'],
  ['12', { maxValue: 10 }, '10'],
  ['2', { minValue: 1, maxValue: 3 }, '2'],
  ['1.23456', decimal, '1.2346'],
  ['1.10000', decimal, '1.10000'],
  ['', count, '42'],
  ['-', { acceptNegative: true }, '42'],
  ['', { ...count, allowBlank: true }, ''],
  ['-2.5', { ...decimal, acceptNegative: true, minValue: -2 }, '-2'],
])('leaving the field with "%s"', (text, rules, expected) => {
  expect(finishedText(text, '42', rules)).toBe(expected);
});
