// The discrete Fourier transform of real samples.

interface Plan {
  /** Cosine and sine of each whole part of the circle. */
  cos: Float64Array;
  sin: Float64Array;
  /** Two pairs of real and imaginary parts, written in turns. */
  buffers: [Float64Array, Float64Array, Float64Array, Float64Array];
}

const plans = new Map<number, Plan>();

const planFor = (size: number): Plan => {
  let plan = plans.get(size);
  if (!plan) {
    const angles = Float64Array.from({ length: size }, (_, part) => (2 * Math.PI * part) / size);
    const buffer = () => new Float64Array(size / 2);
    plan = { cos: angles.map(Math.cos), sin: angles.map(Math.sin), buffers: [buffer(), buffer(), buffer(), buffer()] };
    plans.set(size, plan);
  }
  return plan;
};

/** One step that takes four parts of a sequence together; `stride` sequences lie interleaved. */
const quarter = (length: number, stride: number, { cos, sin, buffers }: Plan) => {
  const [re, im, toRe, toIm] = buffers;
  const parts = length / 4;
  const turn = cos.length / length;
  for (let part = 0; part < parts; part++) {
    const [c1, s1] = [cos[part * turn]!, sin[part * turn]!];
    const [c2, s2] = [cos[2 * part * turn]!, sin[2 * part * turn]!];
    const [c3, s3] = [cos[3 * part * turn]!, sin[3 * part * turn]!];
    for (let at = 0; at < stride; at++) {
      const a = at + stride * part;
      const b = a + stride * parts;
      const c = b + stride * parts;
      const d = c + stride * parts;
      const sumRe = re[a]! + re[c]!;
      const sumIm = im[a]! + im[c]!;
      const differenceRe = re[a]! - re[c]!;
      const differenceIm = im[a]! - im[c]!;
      const otherSumRe = re[b]! + re[d]!;
      const otherSumIm = im[b]! + im[d]!;
      const turnedRe = im[d]! - im[b]!;
      const turnedIm = re[b]! - re[d]!;
      const to = at + 4 * stride * part;
      const [re1, im1] = [differenceRe - turnedRe, differenceIm - turnedIm];
      const [re2, im2] = [sumRe - otherSumRe, sumIm - otherSumIm];
      const [re3, im3] = [differenceRe + turnedRe, differenceIm + turnedIm];
      toRe[to] = sumRe + otherSumRe;
      toIm[to] = sumIm + otherSumIm;
      toRe[to + stride] = re1 * c1 + im1 * s1;
      toIm[to + stride] = im1 * c1 - re1 * s1;
      toRe[to + 2 * stride] = re2 * c2 + im2 * s2;
      toIm[to + 2 * stride] = im2 * c2 - re2 * s2;
      toRe[to + 3 * stride] = re3 * c3 + im3 * s3;
      toIm[to + 3 * stride] = im3 * c3 - re3 * s3;
    }
  }
};

/** The last step where the size is no power of four. */
const halve = (stride: number, { buffers: [re, im, toRe, toIm] }: Plan) => {
  for (let a = 0; a < stride; a++) {
    const b = a + stride;
    toRe[a] = re[a]! + re[b]!;
    toIm[a] = im[a]! + im[b]!;
    toRe[b] = re[a]! - re[b]!;
    toIm[b] = im[a]! - im[b]!;
  }
};

const swap = (plan: Plan) => {
  const [re, im, toRe, toIm] = plan.buffers;
  plan.buffers = [toRe, toIm, re, im];
};

/**
 * Magnitudes of the bins below half the sampling rate, without any scale. Takes a power of two of samples, at least
 * two: even and odd ones are transformed as the two halves of one complex sequence, which takes half the time.
 */
export const magnitudesOf = (samples: Float64Array): Float64Array => {
  const half = samples.length / 2;
  const plan = planFor(samples.length);
  for (let at = 0; at < half; at++) {
    plan.buffers[0][at] = samples[2 * at]!;
    plan.buffers[1][at] = samples[2 * at + 1]!;
  }
  let [length, stride] = [half, 1];
  for (; length >= 4; length /= 4, stride *= 4) {
    quarter(length, stride, plan);
    swap(plan);
  }
  if (length === 2) {
    halve(stride, plan);
    swap(plan);
  }
  const [re, im] = plan.buffers;
  const { cos, sin } = plan;
  return new Float64Array(half).map((_, bin) => {
    const mirrored = (half - bin) % half;
    const evenRe = (re[bin]! + re[mirrored]!) / 2;
    const evenIm = (im[bin]! - im[mirrored]!) / 2;
    const oddRe = (im[bin]! + im[mirrored]!) / 2;
    const oddIm = (re[mirrored]! - re[bin]!) / 2;
    const x = evenRe + oddRe * cos[bin]! + oddIm * sin[bin]!;
    const y = evenIm + oddIm * cos[bin]! - oddRe * sin[bin]!;
    return Math.sqrt(x * x + y * y);
  });
};
