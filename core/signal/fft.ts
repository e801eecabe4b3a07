// The discrete Fourier transform of real samples.

/** Complex numbers lie in one list, each with its real part first. */
type ComplexList = Float64Array;

interface Plan {
  /** Cosine and sine of every angle that the transform needs: the full circle in as many steps as there are samples. */
  circle: ComplexList;
  /** Written in turns, and kept from one transform to the next. */
  buffers: readonly [ComplexList, ComplexList];
}

const plans = new Map<number, Plan>();

const planFor = (size: number): Plan => {
  let plan = plans.get(size);
  if (!plan) {
    const circle = Float64Array.from({ length: 2 * size }, (_, at) => {
      const angle = (2 * Math.PI * (at >> 1)) / size;
      return at % 2 === 0 ? Math.cos(angle) : Math.sin(angle);
    });
    plan = { circle, buffers: [new Float64Array(size), new Float64Array(size)] };
    plans.set(size, plan);
  }
  return plan;
};

/** Cuts sequences of this length into quarters and takes them together; `stride` sequences lie interleaved. */
const quarter = (from: ComplexList, to: ComplexList, length: number, stride: number, { circle }: Plan) => {
  const parts = length / 4;
  const turn = circle.length / length;
  const width = 2 * stride;
  const distance = width * parts;
  for (let part = 0; part < parts; part++) {
    const angle = part * turn;
    const c1 = circle[angle]!;
    const s1 = circle[angle + 1]!;
    const c2 = circle[2 * angle]!;
    const s2 = circle[2 * angle + 1]!;
    const c3 = circle[3 * angle]!;
    const s3 = circle[3 * angle + 1]!;
    for (let at = 0; at < width; at += 2) {
      const a = at + width * part;
      const b = a + distance;
      const c = b + distance;
      const d = c + distance;
      const sumRe = from[a]! + from[c]!;
      const sumIm = from[a + 1]! + from[c + 1]!;
      const differenceRe = from[a]! - from[c]!;
      const differenceIm = from[a + 1]! - from[c + 1]!;
      const otherSumRe = from[b]! + from[d]!;
      const otherSumIm = from[b + 1]! + from[d + 1]!;
      const turnedRe = from[d + 1]! - from[b + 1]!;
      const turnedIm = from[b]! - from[d]!;
      const re1 = differenceRe - turnedRe;
      const im1 = differenceIm - turnedIm;
      const re2 = sumRe - otherSumRe;
      const im2 = sumIm - otherSumIm;
      const re3 = differenceRe + turnedRe;
      const im3 = differenceIm + turnedIm;
      const first = at + 4 * width * part;
      const second = first + width;
      const third = second + width;
      const fourth = third + width;
      to[first] = sumRe + otherSumRe;
      to[first + 1] = sumIm + otherSumIm;
      to[second] = re1 * c1 + im1 * s1;
      to[second + 1] = im1 * c1 - re1 * s1;
      to[third] = re2 * c2 + im2 * s2;
      to[third + 1] = im2 * c2 - re2 * s2;
      to[fourth] = re3 * c3 + im3 * s3;
      to[fourth + 1] = im3 * c3 - re3 * s3;
    }
  }
};

/** The last step where the size is no power of four. */
const halve = (from: ComplexList, to: ComplexList) => {
  const half = from.length / 2;
  for (let at = 0; at < half; at++) {
    to[at] = from[at]! + from[at + half]!;
    to[at + half] = from[at]! - from[at + half]!;
  }
};

const transformed = (input: ComplexList, plan: Plan): ComplexList => {
  let from = input;
  let [to, other] = plan.buffers;
  let length = input.length / 2;
  for (let stride = 1; length >= 4; length /= 4, stride *= 4) {
    quarter(from, to, length, stride, plan);
    [from, to, other] = [to, other, to];
  }
  if (length !== 2) return from;
  halve(from, to);
  return to;
};

/**
 * Magnitudes of the bins below half the sampling rate, without any scale. Takes a power of two of samples, at least
 * two: each pair is read as one complex number, which halves the work. At the end the two halves are told apart, for
 * two mirrored bins at a time.
 */
export const magnitudesOf = (samples: Float64Array): Float64Array => {
  const half = samples.length / 2;
  const plan = planFor(samples.length);
  const { circle } = plan;
  const pairs = transformed(samples, plan);
  const magnitudes = new Float64Array(half);
  magnitudes[0] = Math.abs(pairs[0]! + pairs[1]!);
  for (let bin = 1; bin <= half / 2; bin++) {
    const at = 2 * bin;
    const mirrored = samples.length - at;
    const evenRe = pairs[at]! + pairs[mirrored]!;
    const evenIm = pairs[at + 1]! - pairs[mirrored + 1]!;
    const oddRe = pairs[at + 1]! + pairs[mirrored + 1]!;
    const oddIm = pairs[mirrored]! - pairs[at]!;
    const turnedRe = oddRe * circle[at]! + oddIm * circle[at + 1]!;
    const turnedIm = oddIm * circle[at]! - oddRe * circle[at + 1]!;
    magnitudes[bin] = Math.sqrt((evenRe + turnedRe) ** 2 + (evenIm + turnedIm) ** 2) / 2;
    magnitudes[half - bin] = Math.sqrt((evenRe - turnedRe) ** 2 + (evenIm - turnedIm) ** 2) / 2;
  }
  return magnitudes;
};
