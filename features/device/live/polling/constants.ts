/** All in milliseconds. */
export const defaultPollingInterval = 5000;
/** Reading costs the sensor's battery, so it ends by itself. */
export const defaultPollingTimeout = 300_000;
export const defaultTimeoutWarnDelta = 30_000;

/** What a sensor sends that has no value. */
export const defaultValueToIgnore = -500;
