// Amplitudes are stored as peak values and frequencies in Hz; people read them in the form that they chose.
export type ValueType = 'Peak' | 'RMS' | 'Peak-to-Peak';

const ofPeak: Record<ValueType, number> = { Peak: 1, RMS: Math.SQRT1_2, 'Peak-to-Peak': 2 };

export const toValueType = (value: unknown): ValueType =>
  value === 'RMS' || value === 'Peak-to-Peak' ? value : 'Peak';

export const valueFactor = (from: ValueType, to: ValueType): number => ofPeak[to] / ofPeak[from];

/** The frequency in its unit, or null where orders lack a running speed. */
export const frequencyText = (hertz: number, unit: unknown, speedHz: unknown): string | null => {
  const short = (value: number) => String(Number(value.toFixed(2)));
  if (unit === 'CPM') return `${short(hertz * 60)} CPM`;
  if (unit !== 'Orders') return `${short(hertz)} Hz`;
  const speed = Number(speedHz);
  return speed > 0 ? `${short(hertz / speed)} Orders` : null;
};
