// A running speed as people read it. It is never given in orders: it is what orders count from.
import { getConvertedFreqValue } from '@/core/signal/units';
import { freqValueDecimalPrecision } from '../constants';

export const fallbackOrderToCPM = (unit: string): string => (unit === 'Orders' ? 'CPM' : unit);

export const getFormattedSpeedText = (speed: unknown, unit: string, sourceUnit = 'Hz'): string => {
  const number = typeof speed === 'string' ? Number.parseFloat(speed) : speed;
  if (typeof number !== 'number' || Number.isNaN(number)) return '--';
  return getConvertedFreqValue(number, sourceUnit, unit).toFixed(freqValueDecimalPrecision);
};
