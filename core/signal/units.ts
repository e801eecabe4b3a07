// Frequencies come in Hz, amplitudes as peak values, units in words; people read them in the form that they chose.

export const degreeFUnit = '°F';
export const degreeCUnit = '°C';
export const degreeUnit = '°';

/**
 * Orders are multiples of the running speed. Until one is known frequencies are read in Hz: named "Orders", the running
 * speed would look like the mesh of a gear.
 */
export const shownFrequencyUnit = <Unit extends string>(unit: Unit, speedHz: unknown): Unit | 'Hz' =>
  unit === 'Orders' && !(Number(speedHz) > 0) ? 'Hz' : unit;

/** Running speeds in Hz. Where one is unknown the frequency stays in Hz, as `shownFrequencyUnit` names it. */
interface SpeedRecord {
  /** The speed that the value refers to. */
  appliedHz?: number | null;
  /** The speed that orders are to refer to from now on. */
  targetHz?: number | null;
}

const orOne = (speed?: number | null): number => Number(speed) || 1;

export const getConvertedFreqValue = (
  value: number,
  from: string,
  to: string,
  speed: SpeedRecord = {},
  keepsOrders = false,
): number => {
  const applied = orOne(speed.appliedHz);
  switch (`${from} to ${to}`) {
    case 'Hz to CPM':
      return value * 60;
    case 'CPM to Hz':
      return value / 60;
    case 'Orders to Orders':
      return keepsOrders ? value : value / (orOne(speed.targetHz) / applied);
    case 'Hz to Orders':
      return value / applied;
    case 'Orders to Hz':
      return value * applied;
    case 'CPM to Orders':
      return value / 60 / applied;
    case 'Orders to CPM':
      return value * applied * 60;
    default:
      return value;
  }
};

const peakToPeakFactor = 2;
// Four decimals, as the cloud reckons it.
const rmsFactor = 0.7071;

export const getConvertedVAValueTypeData = (value: number, from: string, to: string): number => {
  switch (`${from} to ${to}`) {
    case 'Peak to Peak-to-Peak':
      return value * peakToPeakFactor;
    case 'Peak-to-Peak to Peak':
      return value / peakToPeakFactor;
    case 'Peak to RMS':
      return value * rmsFactor;
    case 'RMS to Peak':
      return value / rmsFactor;
    case 'Peak-to-Peak to RMS':
      return (value / peakToPeakFactor) * rmsFactor;
    case 'RMS to Peak-to-Peak':
      return (value / rmsFactor) * peakToPeakFactor;
    default:
      return value;
  }
};

export const replaceSeconds = (text: string): string => text.replace('second', 's');
export const replaceSquares = (text: string): string => text.replace('^2', '²');
export const replaceInches = (text: string): string => text.replace('inches', 'in');

export const getShortUnitText = (unit: string): string => {
  if (/^degree-?F$/.test(unit) || unit.toLowerCase() === 'fahrenheit') return degreeFUnit;
  if (/^degree-?C$/.test(unit) || unit.toLowerCase() === 'celsius') return degreeCUnit;
  if (unit.toLowerCase() === 'percent') return '%';
  return replaceInches(replaceSquares(replaceSeconds(unit)));
};

export const getShortValueTypeText = (type: string): string => (type === 'Peak-to-Peak' ? 'P2P' : type);

export const getTempCtoF = (celsius: number): number => (celsius * 9) / 5 + 32;
