/*
 * Turns raw readings into the text people see. Both formatters go through one parser; shortNumber
 * falls back to "0", while readingText shows "--" for a missing value and keeps other text as it
 * is.
 */
import { textOf } from './text';

/**
 * Number('') would be 0, so blank text is made NaN first.
 */
const toNumber = (value: unknown): number => (typeof value === 'string' && value.trim() === '' ? Number.NaN : Number(value));

/** Whole numbers as they are, others with four significant digits. */
export const shortNumber = (value: unknown): string => {
  const number = toNumber(value);
  if (!Number.isFinite(number)) return '0';
  // The outer Number drops padded zeros: 0.5 gives "0.5000", then "0.5"; 1234.56 gives "1235".
  return Number.isInteger(number) ? String(number) : String(Number(number.toPrecision(4)));
};

export const readingText = (value: unknown, unit = '', decimals?: number): string => {
  if (value === null || value === undefined || value === '') return '--';
  const number = toNumber(value);
  if (!Number.isFinite(number)) return textOf(value);
  const text = decimals === undefined || Number.isInteger(number) ? shortNumber(number) : number.toFixed(decimals);
  return unit ? `${text} ${unit}` : text;
};
