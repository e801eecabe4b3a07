// Times as people read them, in the phone's own time zone.
const dayMs = 86_400_000;

/** The cloud gives some times in microseconds; read as milliseconds those would lie thousands of years ahead. */
export const toMs = (time: number): number => (Math.abs(time) > 1e14 ? time / 1000 : time);

const two = (value: number) => String(value).padStart(2, '0');

export const shortDate = (date: Date): string => `${two(date.getMonth() + 1)}/${date.getDate()}/${two(date.getFullYear() % 100)}`;

export const localTime = (date: Date): string => date.toLocaleTimeString();

/** How much a label says depends on how long a stretch of time the axis shows. */
export const timeLabel = (timeMs: number, spanMs: number): string => {
  const date = new Date(timeMs);
  if (spanMs > dayMs) return shortDate(date);
  if (spanMs > 10_000) return localTime(date);
  return `${localTime(date)}-${date.getMilliseconds()}`;
};

export const fullTime = (timeMs: number): string => {
  const date = new Date(timeMs);
  return `${shortDate(date)} ${localTime(date)}`;
};

export const ageText = (timeMs: number, nowMs: number): string => {
  const minutes = Math.max(0, Math.floor((nowMs - timeMs) / 60_000));
  if (minutes < 1) return 'just now';
  if (minutes < 60) return `${minutes} min ago`;
  if (minutes < 48 * 60) return `${Math.floor(minutes / 60)} h ago`;
  return fullTime(timeMs);
};
