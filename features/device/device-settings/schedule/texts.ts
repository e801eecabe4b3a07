// When a sensor reports and when its machine operates, as one line of text each.
import type { CloudConfiguration } from '@/core/records/profile';
import { daysOfWeek, formatDays, sequenceOfDays } from '@/core/records/weekdays';
import { formatHour } from '@/core/utils/dates';
import { toSafeNumber } from '@/core/utils/numbers';
import { sameAsBattery, sameAsPower } from '../options/choices';

const twoDigits = (number: number) => String(number).padStart(2, '0');

/** 13:30 becomes "01: 30 PM". */
export const convertTo12HourFormat = (hour: number, minute: number): string =>
  `${twoDigits(hour % 12 || 12)}: ${twoDigits(minute)} ${hour < 12 ? 'AM' : 'PM'}`;

/** Nothing while no day is chosen. */
const onDays = (what: string, days: readonly string[]) => {
  // Comes first, so that a schedule without days gives no half sentence such as one that ends
  // after the hour.
  if (days.length === 0) return '';
  // Only the number of days is compared, so this relies on each day being listed once.
  if (days.length === daysOfWeek.length) return `${what} everyday`;
  // Mon, Tue, Wed and Fri become "from Mon to Wed and  Fri."; a single Mon becomes "on Mon."
  return `${what} ${days.length === 1 ? 'on' : 'from'} ${formatDays(sequenceOfDays(days)).join(' ')}`;
};

export const batteryUpdateText = ({ cloud_update_interval_bat_fe: battery }: CloudConfiguration): string => {
  const { hour, minute, days } = battery;
  // Has to precede the conversion to a number, as the hour field can hold this phrase in place of
  // an hour. The days don't matter then.
  if (String(hour).includes(sameAsPower.value)) return sameAsPower.value;
  return onDays(`At ${convertTo12HourFormat(toSafeNumber(hour), toSafeNumber(minute))}`, days);
};

export const powerUpdateText = ({ cloud_update_interval_pwr_fe: power }: CloudConfiguration): string => {
  const interval = String(power.hour_interval);
  if (interval.includes(sameAsBattery.value)) return sameAsBattery.value;
  if (/same as battery/i.test(interval)) return sameAsBattery.label;
  // The interval goes into the text as it is stored: '2' on all seven days gives "At every 2 hr
  // interval everyday".
  return onDays(`At every ${interval} hr interval`, power.days);
};

/**
 * The blank at the end of the first part adds to the one that onDays puts in, so the text has two
 * blanks before "from"; the tests expect both.
 */
export const operatingHoursText = ({ operating_hours: { start, end, days } }: CloudConfiguration): string =>
  onDays(`At ${formatHour(toSafeNumber(start))} - ${formatHour(toSafeNumber(end))} `, days);
