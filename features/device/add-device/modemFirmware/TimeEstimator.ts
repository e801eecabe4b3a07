// How long a row of like steps will still take, from how long the latest ones took. All times in milliseconds.
export class TimeEstimator {
  totalActualTime = 0;
  totalEstimatedTime = 0;
  totalExecutionTime = 0;
  /** -1: none yet. */
  smoothedEstimatedTimeRemaining = -1;
  readonly iterationTimes: number[] = [];
  readonly windowSize: number;

  constructor(
    readonly totalIterations: number,
    windowFraction = 0.025,
    readonly smoothingFactor = 0.075,
    /** The first steps are a poor measure, so the estimate is raised by this factor at the beginning. */
    readonly initialInflationScaleFactor = 1.2,
    readonly inflationEndPercent = 7.5,
  ) {
    this.windowSize = totalIterations * windowFraction;
  }

  startIteration(): number {
    return performance.now();
  }

  endIteration(start: number, index: number): { totalExecutionTime: number; estimatedTimeRemaining: number } {
    const duration = performance.now() - start;
    this.totalExecutionTime += duration;
    if (this.iterationTimes.length >= this.windowSize) this.iterationTimes.shift();
    this.iterationTimes.push(duration);
    const estimate = this.estimate(duration, index);
    const last = this.smoothedEstimatedTimeRemaining;
    this.smoothedEstimatedTimeRemaining =
      last === -1 ? estimate : this.smoothingFactor * estimate + (1 - this.smoothingFactor) * last;
    return {
      totalExecutionTime: this.totalExecutionTime,
      estimatedTimeRemaining: this.smoothedEstimatedTimeRemaining,
    };
  }

  private estimate(duration: number, index: number): number {
    const average = this.iterationTimes.reduce((sum, time) => sum + time, 0) / this.iterationTimes.length;
    const left = this.totalIterations - index;
    if (index / this.totalIterations < this.inflationEndPercent / 100)
      return average * left * this.initialInflationScaleFactor;
    this.totalActualTime += duration;
    this.totalEstimatedTime += average;
    // The sum is 0 when the clock stands still, as in tests.
    return average * left * (this.totalEstimatedTime === 0 ? 1 : this.totalActualTime / this.totalEstimatedTime);
  }
}
