// A live reading has no identity in the cloud. These stand for it, out of the way of every real id.
export const liveModeDeviceId = Number.MIN_SAFE_INTEGER;
export const liveModeTVEEventID = Number.MIN_SAFE_INTEGER;
export const liveModeTrendlineNBDpid = String(Number.MIN_SAFE_INTEGER);
export const liveModeTrendlineNBDpidKey = `${liveModeDeviceId}_${liveModeTrendlineNBDpid}`;

/** One datapoint read from a sensor beside the machine. */
export interface LiveModeSensorData {
  /** Samples in the datapoint's unit. */
  sensorData: ArrayLike<number>;
  sensorCustomSettings: { sampling_freq: number } & Record<string, unknown>;
  odr: number;
  /** An axis letter, or the datapoint's name without its rate. */
  sensorName: string;
  noOfReadings: number;
  startTSus: number;
}

/** The vibration energy that the phone computed from a live reading. */
export interface LiveModeTVEData {
  fMin: number;
  fMax: number;
  tvePeakAmp?: number | null;
  tveFreqAtPeakAmp?: number | null;
}
