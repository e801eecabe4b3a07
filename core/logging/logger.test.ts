/*
 * Exercises the logger from the console-style call down to the text in the files, and the
 * formatting on its own. The first two tests switch file logging through the session store and
 * read the result back, one for the switches and colours, the other for rolling and removal. The
 * table at the end feeds formatLine directly, so it needs neither switch nor file.
 */
import { keyAutoLogToFileEnabled, keyLogToFileEnabled } from '@/core/config/storageKeys';
import sessionStore from '@/core/utils/sessionStore';
import { files } from '@/core/phone/files';
import { deleteAllLogFiles, error, getLogFilePath, info, debug } from './logger';
import { listLogFiles } from './loggerFiles';
import { formatLine } from './loggerText';

/**
 * Asking for the path flushes the waiting lines first, so the text is complete without waiting for
 * the timer.
 */
const readLog = async (): Promise<string> => files.readText(await getLogFilePath());

beforeEach(async () => {
  // The switches are cleared first, otherwise the line that reports the deletion would itself be
  // written to a new file.
  sessionStore.clear();
  await deleteAllLogFiles();
});

afterEach(() => jest.restoreAllMocks());

it('writes lines while one of the switches is on, in the colour of their level', async () => {
  info('nobody listens');
  expect(await getLogFilePath()).toBe('');
  sessionStore.setItem(keyAutoLogToFileEnabled, true);
  error('first', 2);
  sessionStore.setItem(keyAutoLogToFileEnabled, false);
  info('off again');
  sessionStore.setItem(keyLogToFileEnabled, true);
  debug('last');
  const [first, last] = (await readLog()).split('\n');
  // The opening colour code is five characters long and the closing one four, which gives the two
  // slices.
  expect([first!.slice(0, 5), first!.slice(-4)]).toEqual(['\u001b[91m', '\u001b[0m']);
  expect(first).toMatch(/m\d\d-[A-Z][a-z]{2}-\d{4} \d\d:\d\d:\d\d\.\d{3} \| first 2/);
  expect(last).toContain('| last');
});

it("keeps five files of 24 MiB, today's newest first", async () => {
  sessionStore.setItem(keyLogToFileEnabled, true);
  jest.spyOn(files, 'size').mockResolvedValue(25_165_824);
  // Each day begins a file of its own. Day 5 makes the fifth; days 6 and 7 each remove the oldest
  // before adding theirs, so days 3 to 7 remain.
  for (let day = 1; day <= 7; day++) {
    // The date is moved to noon of the day in December, while the listed timers stay real so that
    // pending file work can still finish.
    jest.useFakeTimers({
      now: new Date(2026, 11, day, 12),
      doNotFake: ['setTimeout', 'queueMicrotask', 'nextTick', 'setImmediate'],
    });
    info(`day ${day}`);
    await listLogFiles();
  }
  const paths = await listLogFiles();
  jest.useRealTimers();
  expect(paths).toHaveLength(5);
  expect(await files.readText(paths[0]!)).toContain('day 7');
  expect(await files.readText(paths[4]!)).toContain('day 3');
});

const token = `ey${'J'}hbGci.eyJlbWFpbCI6.c2ln`;
const circle: Record<string, unknown> = { id: 1 };
// A plain JSON.stringify would throw on this loop; the formatter writes "[again]" at the second
// meeting.
circle.self = circle;

// Each row holds message, values and expected line. In the first, three placeholders take three
// values and 'rest' is added behind. Secrets inside objects are hidden by field name during
// serialising, those in ready-made JSON text by a pattern afterwards, so both forms have rows.
it.each([
  ['%s of %d, %j', ['a', 2, { b: 1 }, 'rest'], 'a of 2, {"b":1} rest'],
  ['100 %', [undefined, null], '100 % undefined null'],
  ['loop', [circle], 'loop {"id":1,"self":"[again]"}'],
  ['sign in', [{ email: 'a@b.test', password: 'Sample-pass-1' }], 'sign in {"email":"a@b.test","password":"…"}'],
  ['text {"newPassword":"x","id":1}', [], 'text {"newPassword":"…","id":1}'],
  ['answer "{\\"password\\":\\"x\\"}"', [], 'answer "{\\"password\\":\\"…\\"}"'],
  ['text {"id":"1","credentials":"x","name":"n"}', [], 'text {"id":"1","credentials":"…","name":"n"}'],
  ['upload to https://bucket.test/a.jpg?X-Signature=12 now', [], 'upload to https://bucket.test/a.jpg now'],
  ['got', [{ idToken: { jwt: token } }, token], 'got {"idToken":"…"} …'],
  [
    'failed:',
    [
      Object.assign(new Error(`GET https://cloud.test/a?passcode=1`), {
        config: { headers: { Authorization: token } },
      }),
    ],
    'failed: Error: GET https://cloud.test/a',
  ],
])('writes %p without secrets', (message, values, line) => expect(formatLine(message, values)).toBe(line));
