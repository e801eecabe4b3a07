// Readings of a vibration, and their spectrum.
import type { Tone } from './machine';
import { inUnit } from './units';

type Point = [x: number, y: number];

const count = 4096;

const round = (value: number) => Number(value.toPrecision(6));

/** Tones above half the rate are filtered out before a sensor reads. */
const heardAt = (tones: Tone[], odr: number, unit: string) =>
  tones.filter(({ hz }) => hz < odr / 2).map(tone => inUnit(tone, unit));

function samplesOf(tones: Tone[], odr: number, unit: string): number[] {
  const heard = heardAt(tones, odr, unit);
  return Array.from({ length: count }, (_, at) =>
    heard.reduce(
      (sum, { hz, amplitude, phase }) => sum + amplitude * Math.sin((2 * Math.PI * hz * at) / odr + phase),
      0,
    ),
  );
}

export const waveformOf = (tones: Tone[], odr: number, unit: string, startMs: number): Point[] =>
  samplesOf(tones, odr, unit).map((value, at) => [startMs * 1000 + Math.round((at * 1_000_000) / odr), round(value)]);

type Complex = [re: number, im: number];

/** Halves the readings into even and odd ones until one is left. */
function transform(values: Complex[]): Complex[] {
  if (values.length === 1) return values;
  const even = transform(values.filter((_, at) => at % 2 === 0));
  const odd = transform(values.filter((_, at) => at % 2 === 1));
  const half = values.length / 2;
  const turned = odd.map(([re, im], at): Complex => {
    const angle = (-Math.PI * at) / half;
    const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
    return [re * cos - im * sin, re * sin + im * cos];
  });
  return Array.from({ length: values.length }, (_, at): Complex => {
    const place = at % half;
    const sign = at < half ? 1 : -1;
    return [even[place]![0] + sign * turned[place]![0], even[place]![1] + sign * turned[place]![1]];
  });
}

/** The sines that make up a recording. The recording can be computed from them again, so only they are kept. */
export function tonesIn(samples: readonly number[], rate: number): Tone[] {
  // Halving works with powers of two only.
  const length = 2 ** Math.floor(Math.log2(samples.length));
  const lines = transform(samples.slice(0, length).map((value): Complex => [value, 0]));
  const tones = lines.slice(1, length / 2).map(([re, im], at) => ({
    hz: ((at + 1) * rate) / length,
    g: (2 * Math.hypot(re, im)) / length,
    phase: Math.atan2(im, re) + Math.PI / 2,
  }));
  const strongest = tones.reduce((most, { g }) => Math.max(most, g), 0);
  return tones.filter(({ g }) => g > strongest / 200);
}

/** Peak amplitudes by frequency, smoothed so that a tone between two lines doesn't smear over all of them. */
export function spectrumOf(tones: Tone[], odr: number, unit: string): Point[] {
  const smoothed = samplesOf(tones, odr, unit).map((value, at): Complex => [
    value * (1 - Math.cos((2 * Math.PI * at) / count)),
    0,
  ]);
  return transform(smoothed)
    .slice(0, count / 2)
    .map(([re, im], line) => [round((line * odr) / count), round((2 * Math.hypot(re, im)) / count)]);
}
