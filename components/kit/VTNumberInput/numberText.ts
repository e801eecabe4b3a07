// What a typed number may look like, key by key and when the field is left.
import { plainNumber } from './plainNumber';

export type NumberRules = {
  minValue?: number;
  maxValue?: number;
  allowBlank?: boolean;
  acceptDecimal?: boolean;
  decimalPlacesAllowed?: number;
  acceptNegative?: boolean;
};

const isNumber = (text: string): boolean => !Number.isNaN(Number(text));

const decimalsOf = (value: number): number => {
  const [, decimals = ''] = String(value).split('.');
  return decimals.includes('e') ? 0 : decimals.length;
};

/** Digits with single marks between them: the next keys may still make it a number, as with "1,234,5". */
const mayBecomeNumber = (text: string): boolean => /^\d+([.,]\d+)*[.,]?$/.test(text);

const withoutLeadingZeros = (text: string): string => text.replace(/^0+(?=\d)/, '').replace(/^(?=[.,])/, '0');

/** The text to show after a key press, a new value from the caller, or the end of editing. */
export const filteredText = (typed: string, shown: string, rules: NumberRules): string => {
  const { maxValue = Number.MAX_SAFE_INTEGER, acceptDecimal = false } = rules;
  // Texts that are pasted may have a longer minus than the keypad.
  const text = typed.trim().replace(/^\u2212/, '-');
  if (text === '' && rules.allowBlank) return '';
  if (rules.acceptNegative && text.startsWith('-')) return text;
  const clean = withoutLeadingZeros(text);
  const plain = plainNumber(clean);
  if (plain === '0.') return acceptDecimal ? clean : '0';
  if (plain.split('.').length > 2) {
    // A text that comes from the owner has nothing before it.
    if (typed === shown) return '0';
    return acceptDecimal && mayBecomeNumber(clean) ? clean : shown;
  }
  if (!isNumber(plain)) return '0';
  if (Number(plain) > maxValue) return String(maxValue);
  if (acceptDecimal) return clean;
  // A key that would make it no whole number is lost.
  return /^\d*$/.test(plain) ? plain : shown;
};

const withinLimits = (text: string, { minValue, maxValue = Number.MAX_SAFE_INTEGER }: NumberRules): string => {
  const value = Number(text);
  if (value > maxValue) return String(maxValue);
  return minValue !== undefined && value < minValue ? String(minValue) : text;
};

const rounded = (text: string, { acceptDecimal, decimalPlacesAllowed = -1 }: NumberRules): string => {
  if (!acceptDecimal || decimalPlacesAllowed < 0) return text;
  const value = Number(text);
  return decimalsOf(value) > decimalPlacesAllowed ? value.toFixed(decimalPlacesAllowed) : text;
};

/** The text to report once the field is left: `firstText` comes back where nothing usable was typed. */
export const finishedText = (typed: string, firstText: string, rules: NumberRules): string => {
  const isUsable = typed !== '' && isNumber(typed);
  return rounded(isUsable ? withinLimits(typed, rules) : rules.allowBlank ? '' : firstText, rules);
};
