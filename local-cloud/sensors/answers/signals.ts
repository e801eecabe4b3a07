// What a sensor feels and hears: sums of a few sines, so that anybody can work out what an analysis must show.
type Sine = readonly [amplitude: number, hertz: number];

const signals: Record<string, readonly Sine[]> = {
  X: [
    [0.5, 25],
    [0.2, 150],
  ],
  Y: [
    [0.3, 25],
    [0.1, 300],
  ],
  Z: [
    [0.25, 25],
    [0.4, 1000],
  ],
  microphone: [
    [0.3, 1000],
    [0.1, 12_000],
  ],
};

/** Raw samples, as the unit's converter gives them. What the rate can't show is left out. */
export function samplesOf(signal: string, rate: number, count: number, multiplier: number): Int16Array {
  const heard = (signals[signal] ?? []).filter(([, hertz]) => hertz < 0.45 * rate);
  return Int16Array.from({ length: count }, (_, index) => {
    const value = heard.reduce(
      (sum, [amplitude, hertz]) => sum + amplitude * Math.sin((2 * Math.PI * hertz * index) / rate),
      0,
    );
    return Math.round(value / multiplier);
  });
}

const wave = (middle: number, swing: number, periodS: number) => (seconds: number) =>
  middle + swing * Math.sin((2 * Math.PI * seconds) / periodS);

/** Slow values by their place in the profile; temperatures in degrees Celsius. */
export const singleValues: Record<string, (seconds: number) => number> = {
  SNS_TEMP_SURFACE: wave(40, 5, 120),
  SNS_TEMP_ENV: () => 22,
  SNS_HUMIDITY: wave(45, 2, 60),
  SNS_MIC_AIRBORNE: () => 60,
  SNS_AI: () => 1.234,
};
