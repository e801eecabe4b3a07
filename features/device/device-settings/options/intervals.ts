// How often sensors may log and sample, on battery and on external power.
import { hoursFrom, type IntervalOption, sameAsBattery, sameAsPower } from './choices';

export const time1To12Hrs = [1, 2, 3, 4, 6, 8, 12];
export const time1to24Hrs = [...time1To12Hrs, 24];

export const every1Hr = 'Every 1 hr';

const optionFor = (hours: number): IntervalOption => {
  const isHours = hours >= 1;
  // A third of an hour times 60 isn't quite 20.
  const value = isHours ? `Every ${hours} hr` : `Every ${Math.round(hours * 60)} min`;
  return { label: `${value}s`, value };
};

/** Counts are in hours; part of an hour reads as minutes. */
export const generateTimeIntervals = (
  counts: readonly number[],
  offersSameAsBattery = false,
  offersSameAsPower = false,
): readonly IntervalOption[] => [
  ...(offersSameAsPower ? [sameAsPower] : []),
  ...(offersSameAsBattery ? [sameAsBattery] : []),
  ...counts.map(optionFor),
];

const inHours = (minutes: readonly number[]) => minutes.map(count => count / 60);
const onBattery = (minutes: readonly number[], hours: readonly number[]) =>
  generateTimeIntervals([...inHours(minutes), ...hours], false, true);
const onPower = (minutes: readonly number[], hours: readonly number[]) =>
  generateTimeIntervals([...inHours(minutes), ...hours], true);

export const accelerometerLoggingTimePowerMin = onPower([15, 30], time1To12Hrs);
export const tempHumidityLoggingTimePowerMin = onBattery([15, 30], time1To12Hrs);
export const tempHumidityLoggingTimeBatteryHrOptions = onBattery([15, 30], time1to24Hrs);
export const tempHumidityLoggingTimePowerMinOptions = onPower([5, 6, 10, 12, 15, 20, 30], time1To12Hrs);
export const accelerometerTempHumiditySamplingIntervalBattery = onBattery([10, 12, 15, 20, 30], time1to24Hrs);
export const accelerometerTempHumiditySamplingIntervalPowerOptions = onPower(
  [1, 2, 3, 4, 5, 6, 10, 12, 15, 20, 30],
  time1to24Hrs,
);
/** Powertrains name the same choices for all their sensors. */
export const samplingIntervalBatteryAdditionalSettings = accelerometerTempHumiditySamplingIntervalBattery;

/** The hours at which a sensor on battery may log, before the operating hours narrow them. */
export const getLoggingBatteryHR = (): string[] => [sameAsPower.value, ...hoursFrom];
