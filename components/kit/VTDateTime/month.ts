// The grid of one month, weeks from Sunday on.

export type Month = { year: number; month: number };

export const weekdays = ['S', 'M', 'T', 'W', 'T', 'F', 'S'] as const;

export const monthOf = (date: Date): Month => ({ year: date.getFullYear(), month: date.getMonth() });

export const movedMonth = ({ year, month }: Month, by: number): Month => monthOf(new Date(year, month + by, 1));

const countMonths = ({ year, month }: Month): number => year * 12 + month;

export const isMonthWithin = (month: Month, min: Date, max: Date): boolean =>
  countMonths(month) >= countMonths(monthOf(min)) && countMonths(month) <= countMonths(monthOf(max));

/** Weeks of seven places; a place outside the month is empty. */
export const weeksOf = ({ year, month }: Month): (Date | undefined)[][] => {
  const blanks = new Date(year, month, 1).getDay();
  const days = new Date(year, month + 1, 0).getDate();
  return Array.from({ length: Math.ceil((blanks + days) / 7) }, (_week, row) =>
    Array.from({ length: 7 }, (_day, column) => {
      const day = row * 7 + column - blanks + 1;
      return day >= 1 && day <= days ? new Date(year, month, day) : undefined;
    }),
  );
};

const dayNumber = (date: Date): number => date.getFullYear() * 10_000 + date.getMonth() * 100 + date.getDate();

export const isSameDay = (a: Date, b: Date): boolean => dayNumber(a) === dayNumber(b);
export const isDayWithin = (day: Date, min: Date, max: Date): boolean =>
  dayNumber(day) >= dayNumber(min) && dayNumber(day) <= dayNumber(max);
