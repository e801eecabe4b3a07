// The samples of a recording: signed 16-bit numbers, low byte first, as base64.
import { base64StringToByteArray } from '@/core/utils/bytes';

interface Recording {
  custom_settings?: unknown;
  sample_block?: unknown;
}

const decode = (block: unknown): Int16Array => {
  if (typeof block !== 'string' || block === '') throw new TypeError('The recording holds no samples');
  const bytes = base64StringToByteArray(block);
  if (bytes.length % 2 !== 0) throw new RangeError('The recording ends inside a sample');
  // Sensors send the low byte first, and all phones and browsers store numbers in the same order.
  return new Int16Array(bytes.buffer);
};

/** Nothing for a reply that is no recording. */
export const readSampleBlock = (data: unknown): Promise<Int16Array> | undefined => {
  const recording = data as Recording | null | undefined;
  if (typeof recording !== 'object' || !recording?.custom_settings) return undefined;
  const samples = new Promise<Int16Array>(resolve => resolve(decode(recording.sample_block)));
  // The samples are awaited only after the last recording. Without this, a failure before that would count as
  // unhandled.
  samples.catch(() => undefined);
  return samples;
};
