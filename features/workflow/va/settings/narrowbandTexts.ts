// What the narrowband sheets say of a band, in the units that the user has chosen.
import { getConvertedFreqValue, getConvertedVAValueTypeData } from '@/core/signal/units';
import { toSafeNumber } from '@/core/utils/numbers';
import { freqValueDecimalPrecision } from '../constants';
import type { VAGroupedNarrowband, VASettings } from '../types';

type Units = Pick<VASettings, 'frequencyUnit' | 'valueType'> & { speedHz: number | null };

export const narrowbandTexts = (
  { frequency_at_peak_amp, peak_amplitude, fmin, fmax }: VAGroupedNarrowband,
  settingKey: string,
  { frequencyUnit, valueType, speedHz }: Units,
): readonly [string, string] => {
  // Orders are relative to the running speed: a peak at 50 Hz with a speed of 25 Hz reads as 2.00.
  const speed = { appliedHz: toSafeNumber(speedHz) };
  const frequency = (hertz: number) =>
    getConvertedFreqValue(hertz, 'Hz', frequencyUnit, speed).toFixed(freqValueDecimalPrecision);
  if (settingKey === 'selectedNarrowband') {
    // The stored amplitude counts as a Peak value, so 2 reads as 4.0000 in Peak-to-Peak.
    const amplitude = getConvertedVAValueTypeData(peak_amplitude, 'Peak', valueType).toFixed(4);
    return [`Peak Freq: ${frequency(frequency_at_peak_amp)}`, `Peak Amp: ${amplitude}`];
  }
  // The edges of the band go through the same conversion: 10 to 100 Hz becomes 600.00 to 6000.00
  // in CPM. A key that neither branch knows gets a placeholder pair, so the result has two texts
  // in each case.
  if (settingKey === 'selectedMarkNarrowbands') return [`Min Freq: ${frequency(fmin)}`, `Max Freq: ${frequency(fmax)}`];
  return ['Invalid data', 'Invalid data'];
};
