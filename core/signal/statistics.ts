// How spiky a waveform is: early signs of worn bearings.

/** 0 for normally distributed values; not a number when all are equal. */
export const calculateKurtosis = (values: readonly number[]): number => {
  const mean = values.reduce((sum, value) => sum + value, 0) / values.length;
  let [squares, fourths] = [0, 0];
  for (const value of values) {
    const square = (value - mean) ** 2;
    squares += square;
    fourths += square * square;
  }
  return fourths / values.length / (squares / values.length) ** 2 - 3;
};

/** The largest value, not the largest deflection, in relation to the root mean square. */
export const calculateCrestFactor = (values: readonly number[]): number => {
  let [largest, squares] = [Number.NEGATIVE_INFINITY, 0];
  for (const value of values) {
    if (value > largest) largest = value;
    squares += value * value;
  }
  return Math.abs(largest) / Math.sqrt(squares / values.length);
};
