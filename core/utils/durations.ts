// Lengths of time as texts.
const minuteMs = 60_000;

const toNearest = (value: number, step: number): number => Math.round(value / step) * step;

/** What is left of a long transfer, coarse enough not to flicker. */
export const getETAFromMs = (remainingMs: number): string => {
  if (remainingMs < 0) return 'Calculating...';
  if (remainingMs === 0) return 'Almost done...';
  const seconds = remainingMs / 1000;
  const minutes = Math.floor(seconds / 60);
  const rest = Math.round(seconds % 60);
  if (minutes >= 10) return `About ${Math.round(minutes + rest / 60)} minutes`;
  if (minutes === 0) return `About ${rest < 10 ? rest : toNearest(rest, 5)} seconds`;
  const coarse = toNearest(rest, 5);
  if (coarse === 60) return `About ${minutes + 1} minutes`;
  return coarse === 0 ? `About ${minutes} minutes` : `About ${minutes} minutes and ${coarse} seconds`;
};

/** The span between two times in epoch microseconds, in seconds ("s") or else in milliseconds. */
export const getRelativeTime = (startUs: number, endUs: number, unit: string, decimals: number): string => {
  const unitUs = unit === 's' ? 1_000_000 : 1000;
  const span = endUs - startUs;
  const scale = 10 ** decimals;
  // Rounds while the numbers are still whole: as a fraction, an exact half could fall to either side.
  const rounded = Math.floor((Math.abs(span) * scale + unitUs / 2) / unitUs);
  return ((Math.sign(span) * rounded) / scale).toFixed(decimals);
};

const ages: readonly (readonly [name: string, ms: number])[] = [
  ['year', 365 * 24 * 60 * minuteMs],
  ['month', 30 * 24 * 60 * minuteMs],
  ['day', 24 * 60 * minuteMs],
  ['hour', 60 * minuteMs],
  ['minute', minuteMs],
];

const count = (amount: number, name: string): string => `${amount} ${name}${amount === 1 ? '' : 's'}`;

/** Devices report every few minutes, so a contact counts as current for that long. */
const currentForMs = 5 * minuteMs;

/** The age of a past time; with a text for a current one, that text while the time is recent. */
export const timeDifference = (nowMs: number, pastMs: number, currentText?: string): string => {
  const age = nowMs - pastMs;
  if (currentText && age < currentForMs) return currentText;
  const unit = ages.find(([, ms]) => age >= ms);
  return unit ? `${count(Math.floor(age / unit[1]), unit[0])} ago` : 'just now';
};

const units = { days: 86_400, hours: 3600, minutes: 60, seconds: 1 } as const;
type DurationUnit = keyof typeof units;

/** A duration from the largest to the smallest unit named, without the empty parts. */
export const getFormatTimeDuration = (
  seconds: number,
  largest: DurationUnit,
  smallest: DurationUnit,
  _isShort?: boolean,
  _isRounded?: boolean,
): string => {
  let left = Math.round(seconds);
  const parts: string[] = [];
  for (const unit of Object.keys(units) as DurationUnit[]) {
    if (units[unit] > units[largest] || units[unit] < units[smallest]) continue;
    const amount = Math.floor(left / units[unit]);
    left -= amount * units[unit];
    if (amount > 0) parts.push(count(amount, unit.slice(0, -1)));
  }
  return parts.join(' ') || `0 ${smallest}`;
};
