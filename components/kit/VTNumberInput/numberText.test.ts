import { filteredText, finishedText, type NumberRules } from './numberText';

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
  ['1.234,5', decimal, ['1', '1.', '1.2', '1.23', '1.234', '1.234', '1.2345']],
  ['24,5', decimal, ['2', '24', '24.', '24.5']],
  ['0,5', decimal, ['0', '0.', '0.5']],
  ['5,', count, ['5', '5']],
  ['-3,5', { ...decimal, acceptNegative: true }, ['-', '-3', '-3.', '-3.5']],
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
  ['1.234,5', decimal, 'before'],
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
