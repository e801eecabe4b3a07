export const median = (numbers: readonly number[]): number =>
  [...numbers].sort((a, b) => a - b)[numbers.length >> 1] ?? 0;

/** Measures one after the other: side by side the runs would slow each other. */
export const medianOf = async (runs: number, measure: () => Promise<number>): Promise<number> => {
  const numbers: number[] = [];
  for (let run = 0; run < runs; run += 1) numbers.push(await measure());
  return median(numbers);
};
