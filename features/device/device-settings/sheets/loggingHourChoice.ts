// Which logging hours are ticked, and which may still be.
import { formatHour } from '@/core/utils/dates';
import { sameAsPower } from '../options/choices';
import type { LoggingHours } from '../workingCopy/loggingHours';

const mostHours = 4;

/** A profile writes "06:00" where the sheet offers "6". */
const optionOf = (hour: string) =>
  hour.includes(sameAsPower.value) ? sameAsPower.value : String(Number.parseInt(hour, 10));

export const chosenLoggingOptions = (hours: LoggingHours): string[] =>
  (typeof hours === 'string' ? [hours] : [...(hours ?? [])]).filter(Boolean).map(optionOf);

export const isLoggingOptionRefused = (option: string, chosen: readonly string[]): boolean => {
  if (option === sameAsPower.value) return false;
  return chosen.includes(sameAsPower.value) || (!chosen.includes(option) && chosen.length >= mostHours);
};

/** As it is read, and as the profile keeps it. */
export const loggingOptionText = (option: string): string =>
  option === sameAsPower.value ? option : formatHour(Number(option));
