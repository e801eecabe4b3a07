// From what is stored to what is read, and back: all of it is plain scaling.
import { DomainType } from '@/core/config/enums';
import { getConvertedFreqValue, getConvertedVAValueTypeData, shownFrequencyUnit } from '@/core/signal/units';
import type { Point } from '../../charts/thinning';
import type { PageState } from './types';

type Units = Pick<PageState, 'domain' | 'frequencyUnit' | 'speedHz' | 'valueType' | 'isSingleValue'>;

/** What one unit of the stored x is on the axis: Hz in the chosen unit, or microseconds. */
export const xFactor = ({ domain, frequencyUnit, speedHz, isSingleValue }: Units): number => {
  if (domain === DomainType.FREQUENCY) return getConvertedFreqValue(1, 'Hz', frequencyUnit, { appliedHz: speedHz });
  // Single readings stand on a clock's time, which is kept in milliseconds.
  return isSingleValue ? 1 / 1000 : 1;
};

/** The unit in which frequencies are read. */
export const xUnit = ({ frequencyUnit, speedHz }: Pick<Units, 'frequencyUnit' | 'speedHz'>): string =>
  shownFrequencyUnit(frequencyUnit, speedHz);

export const yFactor = ({ valueType }: Units): number => getConvertedVAValueTypeData(1, 'Peak', valueType);

export const scaled = (points: readonly Point[], byX: number, byY: number): readonly Point[] =>
  byX === 1 && byY === 1 ? points : points.map(([x, y]): Point => [x * byX, y * byY]);
