import { getShortUnitText } from '@/core/signal/units';
import { textOf } from './text';

const toNumber = (value: unknown): number =>
  typeof value === 'string' && value.trim() === '' ? Number.NaN : Number(value);

/** Four significant digits, but the whole part is never rounded away. */
export const shortNumber = (value: unknown): string => {
  const number = toNumber(value);
  if (!Number.isFinite(number)) return '0';
  if (Number.isInteger(number)) return String(number);
  const wholeDigits = Math.floor(Math.log10(Math.abs(number))) + 1;
  return String(Number(number.toFixed(Math.min(100, Math.max(0, 4 - wholeDigits)))));
};

/** Two decimals do, unless these would round a small figure away. What is no number stays as it is. */
export const figureText = (value: unknown, group = false): string => {
  const number = toNumber(value);
  if (value === null || value === undefined || !Number.isFinite(number)) return textOf(value) || '--';
  if (number !== 0 && Math.abs(number) < 1) return shortNumber(number);
  // In the app's own language, as all its numbers: a phone's would turn points into commas here and nowhere else.
  return group ? number.toLocaleString('en', { maximumFractionDigits: 2 }) : String(Number(number.toFixed(2)));
};

/** The cloud writes some units out that people know by their signs. It does so in small letters; others are titles. */
export const unitSign = (unit: string): string => {
  if (!/^[a-z]\S*$/.test(unit)) return unit;
  return unit === 'msec' ? 'ms' : getShortUnitText(unit);
};

export const readingText = (value: unknown, unit = '', decimals?: number): string => {
  if (value === null || value === undefined || value === '') return '--';
  const number = toNumber(value);
  if (!Number.isFinite(number)) return textOf(value);
  const isShort = decimals === undefined || Number.isInteger(number) || Math.abs(number) < 1;
  const text = isShort ? shortNumber(number) : number.toFixed(decimals);
  return unit ? `${text} ${unitSign(unit)}` : text;
};
