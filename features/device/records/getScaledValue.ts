/** Carries a value from the range of a and b to one as long as that of c and d, which begins at a. */
export const getScaledValue = (a: number, b: number, c: number, d: number, value: number): number =>
  ((d - c) * (value - a)) / (b - a) + a;
