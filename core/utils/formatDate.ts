import dayjs from 'dayjs';

/** Local time, English month names. Pattern: D DD MM MMM YY YYYY h hh mm A; any other character stands for itself. */
export const formatDate = (date: Date | number, pattern: string): string => dayjs(date).format(pattern);
