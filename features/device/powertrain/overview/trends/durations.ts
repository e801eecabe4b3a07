import { daysToMilliseconds } from '@/core/utils/dates';

/** The periods up to now that trends are drawn over, in the picker's order. */
export enum TrendsDuration {
  OneDay = '1 Day',
  OneWeek = '1 Week',
  OneMonth = '1 Month',
  ThreeMonths = '3 Months',
  SixMonths = '6 Months',
}

export const shortDuration: Record<TrendsDuration, string> = {
  [TrendsDuration.OneDay]: '1D',
  [TrendsDuration.OneWeek]: '1W',
  [TrendsDuration.OneMonth]: '1M',
  [TrendsDuration.ThreeMonths]: '3M',
  [TrendsDuration.SixMonths]: '6M',
};

export const durationMsDeltaMap: Record<TrendsDuration, number> = {
  [TrendsDuration.OneDay]: daysToMilliseconds(1),
  [TrendsDuration.OneWeek]: daysToMilliseconds(7),
  [TrendsDuration.OneMonth]: daysToMilliseconds(30),
  [TrendsDuration.ThreeMonths]: daysToMilliseconds(90),
  [TrendsDuration.SixMonths]: daysToMilliseconds(180),
};
