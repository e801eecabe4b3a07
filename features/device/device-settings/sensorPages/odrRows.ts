import type { ProfileDatapoint } from '@/core/records/profile';

type Datapoints = readonly ProfileDatapoint[];

/** The first datapoint of a rate stands for all of that rate. */
export const datapointAt = (datapoints: Datapoints, odr: ProfileDatapoint['odr']) =>
  datapoints.find(datapoint => Number(datapoint.odr) === Number(odr));

/** In Hz, slow ones first. */
export const ratesOf = (datapoints: Datapoints): number[] =>
  [...new Set(datapoints.map(({ odr }) => Number(odr)))].sort((a, b) => a - b);

export const isAnyRateOn = (datapoints: Datapoints): boolean =>
  ratesOf(datapoints).some(odr => datapointAt(datapoints, odr)?.enable);
