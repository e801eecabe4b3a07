/** Of the ends. What differs by less is a rounding error, and too fine to be counted through: it would never end. */
const leastStep = 1e-14;

/** Round values that divide a range into about as many steps as asked. */
export const ticksOf = ({ min, max }: { min: number; max: number }, steps: number): number[] => {
  const rough = (max - min) / Math.max(1, steps);
  if (!(rough > leastStep * Math.max(Math.abs(min), Math.abs(max)))) return [min];
  const power = 10 ** Math.floor(Math.log10(rough));
  const step = ([1, 2, 5, 10].find(factor => factor * power >= rough) ?? 10) * power;
  const first = Math.ceil(min / step - 1e-9);
  const ticks: number[] = [];
  for (let place = first; place * step <= max + step * 1e-9; place += 1)
    ticks.push(Number((place * step).toPrecision(12)));
  return ticks;
};
