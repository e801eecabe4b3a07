// Days as everybody reads them alike: the day first, the month by its name. The pages of the charts write them so, too.

const months = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'] as const;

/** 5 March 2024 as "5 Mar 24", in the phone's own time zone. */
export const shortDate = (date: Date): string =>
  `${date.getDate()} ${months[date.getMonth()]} ${String(date.getFullYear() % 100).padStart(2, '0')}`;

const dateAlone = /^\d{4}-\d{2}-\d{2}$/;

/**
 * A date or time of the cloud in milliseconds. A date alone means that day here: read as it stands it would be midnight
 * at Greenwich, and in America still the day before.
 */
export const timeOfText = (text: string): number => Date.parse(dateAlone.test(text) ? `${text}T00:00` : text);
