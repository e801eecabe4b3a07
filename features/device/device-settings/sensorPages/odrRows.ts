import type { ProfileDatapoint } from '@/core/records/profile';

/** The first datapoint of each rate stands for all of that rate; slow rates first. */
export const odrRows = (datapoints: readonly ProfileDatapoint[]): ProfileDatapoint[] => {
  const byRate = new Map<number, ProfileDatapoint>();
  for (const datapoint of datapoints) {
    const rate = Number(datapoint.odr);
    if (!byRate.has(rate)) byRate.set(rate, datapoint);
  }
  return [...byRate].sort(([a], [b]) => a - b).map(([, datapoint]) => datapoint);
};
