// Log files that roll daily and by size, oldest removed first.
import { files } from '@/core/phone/files';
import { takeTurns } from '@/core/phone/turns';
import { formatDate } from '@/core/utils/formatDate';

/**
 * 24 × 1024 × 1024 bytes.
 */
const maxBytes = 25_165_824;
const maxFiles = 5;
/** Lines of this long go out in one write. */
const gatherMs = 100;

const folder = files.folders.library;
/**
 * Files of other names in the folder are neither listed nor removed. Year-first dates and padded
 * numbers make the order of names the order of time, on which the sorting relies.
 */
const ownName = /^veltrane-\d{4}-\d{2}-\d{2}-\d{4}\.log$/;

/**
 * Writing and removal both go through this, since both change waiting and current around awaits.
 */
const inTurn = takeTurns();
let waiting: string[] = [];
let timer: ReturnType<typeof setTimeout> | undefined;
let current: { day: string; name: string; bytes: number } | undefined;

/** Newest first. */
const listNames = async (): Promise<string[]> =>
  (await files.list(folder))
    .filter(name => ownName.test(name))
    .sort()
    .reverse();

const nameOf = (day: string, number: number): string => `veltrane-${day}-${String(number).padStart(4, '0')}.log`;

/**
 * "veltrane-2026-12-22-0003.log" gives "0003", hence 3.
 */
const numberOf = (name: string): number => Number(name.slice(-8, -4));

/** The file that takes these bytes: the newest of today as long as it has room. */
const chooseFile = async (bytes: number): Promise<{ day: string; name: string; bytes: number }> => {
  const day = formatDate(Date.now(), 'YYYY-MM-DD');
  // As long as the day is the same and the bytes fit, the folder need not be read again.
  if (current?.day === day && current.bytes + bytes <= maxBytes) return current;
  const names = await listNames();
  const newest = names.find(name => name.includes(day));
  const size = newest ? await files.size(folder + newest) : 0;
  if (newest && size + bytes <= maxBytes) return { day, name: newest, bytes: size };
  // Names come newest first, so keeping the first four leaves room for the new file as the fifth.
  await Promise.all(names.slice(maxFiles - 1).map(name => files.remove(folder + name)));
  return { day, name: nameOf(day, newest ? numberOf(newest) + 1 : 1), bytes: 0 };
};

const writeWaiting = async (): Promise<void> => {
  if (waiting.length === 0) return;
  const text = waiting.join('');
  // Emptied before the first await, so lines logged during the write gather for the next one
  // instead of being lost or written twice.
  waiting = [];
  // The limit counts bytes, not characters: the "…" of a hidden value takes three in UTF-8.
  const bytes = new TextEncoder().encode(text).length;
  current = await chooseFile(bytes);
  await files.appendText(folder + current.name, text);
  current.bytes += bytes;
};

/** Everything logged so far is in the files afterwards. */
export const flushLogFiles = (): Promise<void> => {
  clearTimeout(timer);
  timer = undefined;
  return inTurn(writeWaiting);
};

export const appendToLogFile = (record: string, onFailure: (error: unknown) => void): void => {
  waiting.push(`${record}\n`);
  // The first line starts the timer and later ones join its write; flushing clears it, so the next
  // line starts another.
  timer ??= setTimeout(() => void flushLogFiles().catch(onFailure), gatherMs);
};

/** Newest first. */
export const listLogFiles = async (): Promise<string[]> => {
  await flushLogFiles();
  return (await listNames()).map(name => folder + name);
};

export const removeLogFiles = (): Promise<void> =>
  inTurn(async () => {
    waiting = [];
    // Forgotten so that the next write looks at the folder again instead of counting on from a
    // deleted file.
    current = undefined;
    await Promise.all((await listNames()).map(name => files.remove(folder + name)));
  });
