/** A phone may never answer a connect: after this long (in milliseconds) the attempt counts as failed. */
export const connectLimitMs = 20_000;
