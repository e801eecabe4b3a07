// Around each quarter of an hour sensors are busy with their own work.
interface Window {
  minutes: readonly number[];
  /**
   * The minute at which the sensor is free again, counted from the start of the hour: 61 is minute 1 of the next hour.
   */
  freeAt: number;
}

const busyWindows: readonly Window[] = [
  { minutes: [14, 15], freeAt: 16 },
  { minutes: [29, 30], freeAt: 31 },
  { minutes: [44, 45], freeAt: 46 },
  { minutes: [59], freeAt: 61 },
  { minutes: [0], freeAt: 1 },
];

/** Whole seconds; 0 when a sensor may be restarted now. */
export const getETAToValidRebootTimeWindow = (moment: Date): number => {
  const minute = moment.getMinutes();
  const window = busyWindows.find(({ minutes }) => minutes.includes(minute));
  return window ? (window.freeAt - minute) * 60 - moment.getSeconds() : 0;
};
