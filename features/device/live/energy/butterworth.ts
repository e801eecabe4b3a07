// A digital band-pass of maximally flat passband, designed from its analogue model.

interface FilterCoefficients {
  b: readonly number[];
  a: readonly number[];
}

interface Complex {
  re: number;
  im: number;
}

const times = (x: Complex, y: Complex): Complex => ({ re: x.re * y.re - x.im * y.im, im: x.re * y.im + x.im * y.re });
const plus = (x: Complex, y: Complex): Complex => ({ re: x.re + y.re, im: x.im + y.im });
const minus = (x: Complex, y: Complex): Complex => ({ re: x.re - y.re, im: x.im - y.im });
const scaled = (x: Complex, by: number): Complex => ({ re: x.re * by, im: x.im * by });
const over = (x: Complex, y: Complex): Complex =>
  scaled(times(x, { re: y.re, im: -y.im }), 1 / (y.re * y.re + y.im * y.im));
const root = ({ re, im }: Complex): Complex => {
  const size = Math.hypot(re, im);
  return { re: Math.sqrt((size + re) / 2), im: Math.sign(im || 1) * Math.sqrt((size - re) / 2) };
};

/** The coefficients of a polynomial with these roots, the highest power first. */
const polynomial = (roots: readonly Complex[]): number[] => {
  let coefficients: Complex[] = [{ re: 1, im: 0 }];
  for (const zero of roots) {
    const shifted = [...coefficients, { re: 0, im: 0 }];
    coefficients = shifted.map((own, place) => minus(own, times(zero, coefficients[place - 1] ?? { re: 0, im: 0 })));
  }
  return coefficients.map(({ re }) => re);
};

/** Null where no such filter exists: the band must lie within half the sampling frequency. */
export const designButterworthBandPass = (
  order: number,
  [lowHz, highHz]: readonly [number, number],
  samplingHz: number,
): FilterCoefficients | null => {
  if (!(lowHz > 0 && highHz > lowHz && highHz < samplingHz / 2)) return null;
  // The bilinear transform distorts frequencies, so the edges of the band are distorted the opposite way first.
  const bent = (hz: number) => 2 * Math.tan((Math.PI * hz) / samplingHz);
  const [low, high] = [bent(lowHz), bent(highHz)];
  const [width, middleSquared] = [high - low, low * high];
  const poles = Array.from({ length: order }, (_, k) => {
    const angle = (Math.PI * (2 * k + order + 1)) / (2 * order);
    const half = scaled({ re: Math.cos(angle), im: Math.sin(angle) }, width / 2);
    const spread = root(minus(times(half, half), { re: middleSquared, im: 0 }));
    return [plus(half, spread), minus(half, spread)];
  }).flat();
  const two = { re: 2, im: 0 };
  const digital = poles.map(pole => over(plus(two, pole), minus(two, pole)));
  // The analogue filter has half of its zeros at 0 and the other half at infinity.
  const gain = poles.reduce((product, pole) => over(product, minus(two, pole)), { re: (2 * width) ** order, im: 0 }).re;
  const ones = Array.from({ length: order }, () => [
    { re: 1, im: 0 },
    { re: -1, im: 0 },
  ]).flat();
  return { b: polynomial(ones).map(value => value * gain), a: polynomial(digital) };
};
