/*
 * Checks that a download is judged by whether it still moves and not by how long it takes. A
 * mocked fetch sends equal parts at a fixed pace, and fake time makes minutes pass at once.
 */
import { download } from './download';

/**
 * A quarter of the 400 bytes that the header promises, hence the steps of 0.25 below.
 */
const part = new Uint8Array(100);

/** A server that sends one part every 50 seconds, and then nothing more. */
const sendSlowly = (count: number, isWhole: boolean) => {
  globalThis.fetch = async (_, { signal } = {}) => {
    const body = new ReadableStream<Uint8Array>({
      start(stream) {
        // A real fetch breaks off its body on an abort; this one has to do so itself, or the
        // reader would wait for ever.
        signal?.addEventListener('abort', () => stream.error(new Error('ended')));
        for (let step = 1; step <= count; step += 1) setTimeout(() => stream.enqueue(part), step * 50_000);
        // One millisecond after the last part, so that the part is queued before the end: four
        // parts close at 200,001 ms, within the 201,000 of the test.
        if (isWhole) setTimeout(() => stream.close(), count * 50_000 + 1);
      },
    });
    return new Response(body, { headers: { 'Content-Length': '400' } });
  };
};

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

test('a slow file may take minutes, and tells how far it has come', async () => {
  sendSlowly(4, true);
  const told: number[] = [];
  const answer = download('https://files.test/photo.jpg', { onProgress: fraction => told.push(fraction) });
  await jest.advanceTimersByTimeAsync(201_000);
  expect((await answer).bytes).toHaveLength(400);
  expect(told).toEqual([0.25, 0.5, 0.75, 1]);
});

test('a file that stops half-way is a failure a minute later', async () => {
  sendSlowly(2, false);
  const outcome = jest.fn();
  download('https://files.test/photo.jpg').catch(outcome);
  // The last part came at 100 seconds, so the minute is over at 160: nothing has failed at 159,
  // and at 161 it has.
  await jest.advanceTimersByTimeAsync(159_000);
  expect(outcome).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(2000);
  expect(outcome).toHaveBeenCalledWith(expect.objectContaining({ message: 'ended' }));
});
