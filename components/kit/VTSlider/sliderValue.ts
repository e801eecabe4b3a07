const decimalsOf = (step: number): number => String(step).split('.')[1]?.length ?? 0;

/** The value at a share of the track (0 to 1), on the nearest step. */
export const valueAt = (share: number, { min, max, step }: { min: number; max: number; step: number }): number => {
  const wanted = min + Math.min(1, Math.max(0, share)) * (max - min);
  const stepped = step > 0 ? min + Math.round((wanted - min) / step) * step : wanted;
  return Number(Math.min(max, stepped).toFixed(Math.max(decimalsOf(step), decimalsOf(min))));
};
