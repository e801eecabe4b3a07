// Places along a time axis where people expect them: full minutes, hours, days and months of their own time zone.
const secondMs = 1000;
const minuteMs = 60 * secondMs;
const hourMs = 60 * minuteMs;
const dayMs = 24 * hourMs;

const steps = [
  1,
  2,
  5,
  10,
  20,
  50,
  100,
  200,
  500,
  ...[1, 2, 5, 10, 15, 30].map(count => count * secondMs),
  ...[1, 2, 5, 10, 15, 30].map(count => count * minuteMs),
  ...[1, 2, 3, 6, 12].map(count => count * hourMs),
  ...[1, 2, 3, 5, 7, 10, 14].map(count => count * dayMs),
];

const monthSteps = [1, 2, 3, 6, 12, 24, 60];

const byMonths = (fromMs: number, toMs: number, most: number): number[] => {
  const from = new Date(fromMs);
  const months = (toMs - fromMs) / (30 * dayMs);
  const step = monthSteps.find(count => months / count <= most + 0.5) ?? 120;
  const ticks: number[] = [];
  for (let month = Math.ceil((from.getFullYear() * 12 + from.getMonth()) / step) * step; ; month += step) {
    const time = new Date(Math.floor(month / 12), month % 12, 1).getTime();
    // Written so that it also ends for an invalid time: every comparison with one is false, and the loop would never
    // stop.
    if (!(time <= toMs)) return ticks;
    if (time >= fromMs) ticks.push(time);
  }
};

const byDays = (fromMs: number, toMs: number, days: number): number[] => {
  const from = new Date(fromMs);
  const [year, month, date] = [from.getFullYear(), from.getMonth(), from.getDate()];
  // Counted by the calendar: days differ in length where clocks change.
  const count = Date.UTC(year, month, date) / dayMs;
  const ticks: number[] = [];
  for (let day = date + ((days - (count % days)) % days); ; day += days) {
    // Each from the calendar, too: where clocks skip midnight a day begins at one, and the next ones don't.
    const time = new Date(year, month, day).getTime();
    if (!(time <= toMs)) return ticks;
    if (time >= fromMs) ticks.push(time);
  }
};

/** By the clock on the wall: hours that are added up would miss every midnight after the clocks have changed. */
const byHours = (fromMs: number, toMs: number, hours: number): number[] => {
  const from = new Date(fromMs);
  const ticks: number[] = [];
  for (let hour = 0; ; hour += hours) {
    const time = new Date(from.getFullYear(), from.getMonth(), from.getDate(), hour).getTime();
    if (!(time <= toMs)) return ticks;
    // An hour that the clocks leave out is the next one.
    if (time >= fromMs && time !== ticks.at(-1)) ticks.push(time);
  }
};

export const timeTicks = (fromMs: number, toMs: number, most: number, leastStepMs = 0): number[] => {
  const step = steps.find(own => own >= leastStepMs && (toMs - fromMs) / own <= most + 0.5);
  if (!step) return byMonths(fromMs, toMs, most);
  if (step >= dayMs) return byDays(fromMs, toMs, step / dayMs);
  if (step >= hourMs) return byHours(fromMs, toMs, step / hourMs);
  const zoneMs = new Date(fromMs).getTimezoneOffset() * minuteMs;
  const ticks: number[] = [];
  for (let time = Math.ceil((fromMs - zoneMs) / step) * step + zoneMs; time <= toMs; time += step) ticks.push(time);
  return ticks;
};
