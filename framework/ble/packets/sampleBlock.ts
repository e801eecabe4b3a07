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
  // All phones and browsers keep the low byte first themselves.
  return new Int16Array(bytes.buffer);
};

/** Nothing for a reply that is no recording. */
export const readSampleBlock = (data: unknown): Promise<Int16Array> | undefined => {
  const recording = data as Recording | null | undefined;
  if (typeof recording !== 'object' || !recording?.custom_settings) return undefined;
  const samples = new Promise<Int16Array>(resolve => resolve(decode(recording.sample_block)));
  // It is awaited only after the last recording, and until then a rejection would count as unhandled.
  samples.catch(() => undefined);
  return samples;
};
