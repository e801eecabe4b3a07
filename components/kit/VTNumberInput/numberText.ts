// What a typed number may look like, key by key and when the field is left.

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

/** The text to show after a key press, a new value from the caller, or the end of editing. */
export const filteredText = (typed: string, shown: string, rules: NumberRules): string => {
  const { maxValue = Number.MAX_SAFE_INTEGER, acceptDecimal = false } = rules;
  // Where decimals have a comma, the keypad offers no point.
  const text = typed.trim().replaceAll(',', '.');
  if (text === '' && rules.allowBlank) return '';
  // With two of them nobody knows which one parts the decimals. A text that comes from the owner has none before it.
  if (text.split('.').length > 2) return typed === shown ? '0' : shown;
  if (text === '0.') return acceptDecimal ? '0.' : '0';
  if (rules.acceptNegative && text.startsWith('-')) return text;
  if (!isNumber(text) || /^0+$/.test(text)) return '0';
  const digits = text.replace(/^0+/, '');
  const clean = acceptDecimal && digits.startsWith('.') ? `0${digits}` : digits;
  const capped = Number(clean) > maxValue ? String(maxValue) : clean;
  // A key that would make it no whole number is lost.
  return acceptDecimal || /^\d*$/.test(capped) ? capped : shown;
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
