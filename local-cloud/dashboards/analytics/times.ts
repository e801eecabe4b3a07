// Periods and steps of time as queries write them, by the clocks of the place that a query names.
import { refuse } from './cube';

const hourMs = 3_600_000;
const dayMs = 24 * hourMs;
const spans: Record<string, number> = { week: 7 * dayMs, day: dayMs, hour: hourMs, minute: 60_000, second: 1000 };

/** How far the clocks of a place are ahead of Greenwich. */
export type Ahead = (timeMs: number) => number;

export function aheadIn(timeZone = 'UTC'): Ahead {
  const known = new Map<number, number>();
  const clock = new Intl.DateTimeFormat('en-US', { timeZone, dateStyle: 'short', timeStyle: 'medium', hour12: false });
  const read = (hour: number) => Date.parse(`${clock.format(hour * hourMs).replace(' 24:', ' 00:')}Z`) - hour * hourMs;
  return timeMs => {
    const hour = Math.floor(timeMs / hourMs);
    if (!known.has(hour)) known.set(hour, read(hour));
    return known.get(hour)!;
  };
}

/** As the service writes times: those of the place, without its zone. */
export const timeText = (timeMs: number, ahead: Ahead) => new Date(timeMs + ahead(timeMs)).toISOString().slice(0, -1);

export function startOf(timeMs: number, granularity: string, ahead: Ahead): string {
  const wall = timeMs + ahead(timeMs);
  const date = new Date(wall);
  const text = (wallMs: number) => timeText(wallMs, () => 0);
  if (granularity === 'month') return text(Date.UTC(date.getUTCFullYear(), date.getUTCMonth()));
  const span = spans[granularity] ?? dayMs;
  // Time began on a Thursday, weeks begin on Mondays.
  const shift = granularity === 'week' ? 4 * dayMs : 0;
  return text(Math.floor((wall - shift) / span) * span + shift);
}

export type Period = [from: number, to: number];

/** "last 30 days", or two dates of which the second is whole. */
export function periodOf(dateRange: string | string[] | undefined, nowMs: number, ahead: Ahead): Period | undefined {
  if (dateRange === undefined) return undefined;
  if (Array.isArray(dateRange)) {
    const [from = '', to = from] = dateRange;
    const moment = (text: string) => Date.parse(`${text}Z`) - ahead(Date.parse(`${text}Z`));
    const whole = (text: string, time: string) => (text.length === 10 ? `${text}T${time}` : text.replace(/Z$/, ''));
    return [moment(whole(from, '00:00:00.000')), moment(whole(to, '23:59:59.999'))];
  }
  const [, count, unit = 'day'] = /^last (\d+) (\w+?)s?$/.exec(dateRange.toLowerCase()) ?? [];
  if (!count) throw refuse(`Can't parse date: '${dateRange}'`);
  return [nowMs - Number(count) * (unit === 'month' ? 30 * dayMs : (spans[unit] ?? dayMs)), nowMs];
}
