import { shownFrequencyUnit } from '@/core/signal/units';

// Amplitudes are stored as peak values and frequencies in Hz; people read them in the form that they chose.
export type ValueType = 'Peak' | 'RMS' | 'Peak-to-Peak';

const ofPeak: Record<ValueType, number> = { Peak: 1, RMS: Math.SQRT1_2, 'Peak-to-Peak': 2 };

export const toValueType = (value: unknown): ValueType =>
  value === 'RMS' || value === 'Peak-to-Peak' ? value : 'Peak';

export const valueFactor = (from: ValueType, to: ValueType): number => ofPeak[to] / ofPeak[from];

export const frequencyText = (hertz: number, unit: unknown, speedHz: unknown): string => {
  const short = (value: number) => String(Number(value.toFixed(2)));
  const shown = shownFrequencyUnit(String(unit), speedHz);
  if (shown === 'CPM') return `${short(hertz * 60)} CPM`;
  return shown === 'Orders' ? `${short(hertz / Number(speedHz))} Orders` : `${short(hertz)} Hz`;
};
