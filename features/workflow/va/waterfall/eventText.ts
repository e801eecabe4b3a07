import type { TAWaterfallEvent } from '../types';

export const getWaterfallEventText = ({ event_date, event_time }: TAWaterfallEvent): string =>
  `${event_date} - ${event_time}`;
