export const activityLogsListAPIPageSize = 100;
/** Longest range in days that the date picker accepts. */
export const activityLogsMaxDayRange = 90;
