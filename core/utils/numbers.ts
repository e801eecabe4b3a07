// Reading, rounding and measuring numbers.

const decimalNumber = /^[+-]?(?:\d+\.?\d*|\.\d+)(?:e[+-]?\d+)?$/i;
const hexadecimalNumber = /^0x[\da-f]+$/i;

const numberInText = (text: string): number => {
  const trimmed = text.trim();
  return decimalNumber.test(trimmed) || hexadecimalNumber.test(trimmed) ? Number(trimmed) : 0;
};

const toNumber = (value: unknown): number => {
  if (typeof value === 'number') return Number.isNaN(value) ? 0 : value;
  if (typeof value === 'string') return numberInText(value);
  return value === true ? 1 : 0;
};

/** Anything unreadable counts as 0. With 0 or more decimals the number is rounded, halves away from zero. */
export const toSafeNumber = (value: unknown, decimals = -1): number => {
  const number = toNumber(value);
  // `toFixed` rounds the exact stored value, which no multiplication by a power of ten does.
  return decimals < 0 ? number : Number(number.toFixed(decimals)) || 0;
};

export const isLowDecimalPrecisionValuesEqual = (a: unknown, b: unknown, decimals: number): boolean =>
  toSafeNumber(a, decimals) === toSafeNumber(b, decimals);

/** With only a maximum the number is returned as it is; callers give a minimum. */
export const getRangeBoundNumber = (x: number, min = x, max = x): number => Math.max(min, Math.min(max, x));

export const getArrayAverage = (numbers: readonly number[]): number =>
  numbers.reduce((sum, number) => sum + number, 0) / numbers.length;

export const secondsToMinutes = (seconds: number): string => {
  const whole = Math.trunc(seconds);
  return `${Math.trunc(whole / 60)}:${String(whole % 60).padStart(2, '0')}`;
};

/** Place of the nearest number in an ascending list; of two equally near ones the higher. */
export const binarySearchClosest = (sorted: readonly number[], target: number): number => {
  let low = 0;
  let high = sorted.length - 1;
  while (low < high) {
    const middle = (low + high) >> 1;
    if ((sorted[middle] ?? 0) < target) low = middle + 1;
    else high = middle;
  }
  const above = sorted[low];
  const below = sorted[low - 1];
  if (above === undefined || below === undefined) return above === undefined ? -1 : low;
  return target - below < Math.abs(above - target) ? low - 1 : low;
};

interface SizeWithRatio {
  /** Width divided by height. */
  aspectRatio: number;
  width?: number;
  height?: number;
}

/** Keeps the given side and computes the other one. */
export const getAspectRatioSize = ({
  aspectRatio,
  width,
  height,
}: SizeWithRatio): { width: number; height: number } => {
  if (width !== undefined) return { width, height: width / aspectRatio };
  return { width: (height ?? 0) * aspectRatio, height: height ?? 0 };
};
