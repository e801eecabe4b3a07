// Periods and steps of time as queries write them. The service counts in UTC.
import { refuse } from './cube';

const dayMs = 86_400_000;
const spans: Record<string, number> = { week: 7 * dayMs, day: dayMs, hour: 3_600_000, minute: 60_000, second: 1000 };

/** As the service writes times: without a zone. */
export const timeText = (timeMs: number) => new Date(timeMs).toISOString().slice(0, -1);

export function startOf(timeMs: number, granularity: string): string {
  const date = new Date(timeMs);
  if (granularity === 'month') return timeText(Date.UTC(date.getUTCFullYear(), date.getUTCMonth()));
  const span = spans[granularity] ?? dayMs;
  // Time began on a Thursday, weeks begin on Mondays.
  const shift = granularity === 'week' ? 4 * dayMs : 0;
  return timeText(Math.floor((timeMs - shift) / span) * span + shift);
}

export type Period = [from: number, to: number];

/** "last 30 days", or two dates of which the second is whole. */
export function periodOf(dateRange: string | string[] | undefined, nowMs: number): Period | undefined {
  if (dateRange === undefined) return undefined;
  if (Array.isArray(dateRange)) {
    const [from = '', to = from] = dateRange;
    return [Date.parse(from), Date.parse(to.length === 10 ? `${to}T23:59:59.999Z` : to)];
  }
  const [, count, unit = 'day'] = /^last (\d+) (\w+?)s?$/.exec(dateRange.toLowerCase()) ?? [];
  if (!count) throw refuse(`Can't parse date: '${dateRange}'`);
  return [nowMs - Number(count) * (unit === 'month' ? 30 * dayMs : (spans[unit] ?? dayMs)), nowMs];
}
