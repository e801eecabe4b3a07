import { byteArrayToBase64String } from './bytes';
import { getContrastTextColor, stringToColor } from './colours';
import { isEmailEqual, isEmailValid, signInEmailPattern } from './emails';
import {
  addEllipsisMiddle,
  camelCaseToTitleCase,
  compareStringToArrayOfStrings,
  convertToUpperCaseAndReplace,
  getCharacterAfter,
  getSubstringAfterDelimiter,
  getUserInitials,
  removeCommonPrefixFromStrArray,
  removeLastDot,
  removeLeadingZeros,
  toTitleCase,
} from './text';

it.each([
  ['anna@acme.test', true],
  ['a-1_x.y@sub-domain.acme.test', true],
  ['an@a.test', true],
  ['a@acme.test', false],
  ['Anna@acme.test', false],
  ['anna@acme.co.test', true],
  ['anna@acme.t', false],
  ['anna@acme.tenletters', true],
  ['anna@acme.elevenchars', false],
  ['anna@a.b.acme.test', false],
  ['anna@-.test', false],
  ['anna@acme.test ', false],
])('accepts %p as an address: %p', (address, expected) => {
  expect(isEmailValid(address)).toBe(expected);
  // Whoever could be invited can sign in.
  expect(!expected || signInEmailPattern.test(address)).toBe(true);
});

it.each([
  ['Anna@acme.test', 'anna@ACME.test', true],
  ['', '', false],
  ['anna@acme.test', undefined, false],
  [undefined, undefined, false],
])('compares the addresses %p and %p', (a, b, expected) => expect(isEmailEqual(a, b)).toBe(expected));

it.each([
  ['', 'U'],
  ['  ', 'U'],
  [' alpha', 'A'],
  ['x', 'X'],
  ['alpha', 'AL'],
  ['alpha beta gamma', 'AB'],
])('shortens the name %p to %p', (name, expected) => expect(getUserInitials(name)).toBe(expected));

it('cuts initials to the wanted number', () => expect(getUserInitials('alpha beta', 1)).toBe('A'));

const palette = '0123456789'.split('');

it.each([
  ['abc', '9'],
  ['', '1'],
])('gives %p the same colour for good', (text, colour) => expect(stringToColor(text, palette)).toBe(colour));

it.each([
  ['#FFFFFF', '#000000'],
  ['#000000', '#FFFFFF'],
  ['#8a8a8a', '#000000'],
  ['#FF0000', '#FFFFFF'],
  ['#00FF00', '#000000'],
  ['#0000FF', '#FFFFFF'],
  ['#fff', '#FFFFFF'],
])('writes on %p in %p', (colour, expected) => expect(getContrastTextColor(colour)).toBe(expected));

it.each<[unknown, unknown]>([
  [camelCaseToTitleCase('alarmStatus'), 'Alarm Status'],
  [toTitleCase('aLARM  status'), 'Alarm  Status'],
  [addEllipsisMiddle('abcdefgh', 8), 'abcdefgh'],
  [addEllipsisMiddle('abcdefghi', 5), 'ab...hi'],
  [getCharacterAfter('a=1&b=2', 'b='), '2'],
  [getCharacterAfter('a=1&b=2', 'a='), '1'],
  [getCharacterAfter('a=', 'a='), undefined],
  [getCharacterAfter('a', 'b'), undefined],
  [getSubstringAfterDelimiter('Acme - Plant - 1'), 'Plant - 1'],
  [getSubstringAfterDelimiter('Acme'), 'Acme'],
  [removeLastDot('12.34.'), '12.34'],
  [removeLastDot('12.34'), '12.34'],
  [removeLeadingZeros('05.011.000'), '5.11.0'],
  [removeLeadingZeros('0.00.1'), '0.0.1'],
  [convertToUpperCaseAndReplace('Pump  1\tA'), 'PUMP__1_A'],
  [convertToUpperCaseAndReplace(undefined), undefined],
])('forms %p', (result, expected) => expect(result).toBe(expected));

it.each([
  [
    ['Motor DE', 'Motor NDE'],
    ['DE', 'NDE'],
  ],
  [
    ['Pump 1', 'Pump 12'],
    ['', '2'],
  ],
  [
    ['same', 'same'],
    ['', ''],
  ],
  [
    ['Fan 1', 'Fan 2', 'Pump'],
    ['Fan 1', 'Fan 2', 'Pump'],
  ],
  [[' alone '], [' alone ']],
  [[], []],
])('takes the shared beginning off %p', (texts, expected) =>
  expect(removeCommonPrefixFromStrArray(texts)).toEqual(expected),
);

it.each([
  ['SNS_X_Y', ['ACC_X_Y', 'SNS_Y_X'], true],
  ['SNS_X_Y', ['SNS_X', 'ACC_X_Y', 'SNS'], false],
  ['SNS', ['SNS'], false],
])('finds the parts of %p in %p: %p', (text, texts, expected) =>
  expect(compareStringToArrayOfStrings(text, texts, '_')).toBe(expected),
);

it.each([0, 1, 2, 3, 4, 300])('writes %i bytes as other programs do', length => {
  const bytes = Uint8Array.from({ length }, (_, place) => (place * 37 + 251) % 256);
  expect(byteArrayToBase64String(bytes)).toBe(Buffer.from(bytes).toString('base64'));
});
