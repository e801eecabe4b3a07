// What the fields of the battery settings say.
import { daysOfWeek, formatDays, sequenceOfDays } from '@/core/records/weekdays';
import type { PowertrainAdditionalSettings } from '../form/state';
import { chosenNames, hourText } from '../requests/createBody';

const twoDigits = (value: number) => String(value).padStart(2, '0');

const daysText = ({ days }: { days: readonly { name: string; isSelected: boolean }[] }): string => {
  const chosen = chosenNames(days);
  return chosen.length === daysOfWeek.length ? 'everyday' : formatDays(sequenceOfDays(chosen)).join('');
};

export const loggingText = ({ loggingIntervalBattery: hours }: PowertrainAdditionalSettings): string =>
  hours.map(hourText).join(', ') || 'Select at-least one interval';

export const cloudUpdateText = ({ cloudUpdateIntervalBattery: update }: PowertrainAdditionalSettings): string =>
  `${twoDigits(update.hour)}:${twoDigits(update.minute)} ${daysText(update)}`;

export const operatingHoursText = ({ operatingHours: hours }: PowertrainAdditionalSettings): string =>
  `${twoDigits(hours.start)}-${twoDigits(hours.end)} ${daysText(hours)}`;
