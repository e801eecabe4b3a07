// The numbers along a scale.
import { shortNumber } from '../format/numbers';

const mostDigits = 10;
let compact: Intl.NumberFormat | undefined;

/** Steps of a scale are round and said whole: shortened, those of a narrow one would all read alike. */
export const axisNumber = (value: number): string => {
  const step = Number(value.toPrecision(mostDigits));
  const isStep = Math.abs(value - step) <= Math.abs(value) * 1e-12;
  if (Math.abs(value) < 100_000) return isStep ? String(step) : shortNumber(value);
  // Few axes come here, and making it would delay every first chart.
  compact ??= new Intl.NumberFormat('en', { notation: 'compact', maximumSignificantDigits: mostDigits });
  return compact.format(isStep ? step : Number(value.toPrecision(4)));
};
