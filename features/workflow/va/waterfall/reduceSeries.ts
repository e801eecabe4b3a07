// Spectra hold long stretches of equal values. Thirty of them are drawn at once, so each keeps only its shape.
import type { ChartPoint } from '../chartTypes';
import type { EventDataAnswer } from '../requests/eventData';

type Series = readonly ChartPoint[];

/** Adds evenly spaced points to a wide run of equal values, because only points can be touched. */
const fillPoints = ([fromX, y]: ChartPoint, [toX]: ChartPoint, parts: number): ChartPoint[] => {
  const width = toX - fromX;
  if (width <= parts) return [];
  const step = Math.ceil(width / parts);
  const points: ChartPoint[] = [];
  for (let x = fromX + step; x < toX && points.length < parts - 1; x += step) points.push([x, y]);
  return points;
};

/** Keeps where the value changes, both ends of each run of equal values, and the last point. */
export const reduceConsecutiveDuplicates = (series: Series, parts = 10): ChartPoint[] => {
  const last = series.at(-1);
  if (!last) {
    console.debug('Empty series: skipping waterfall series reduction.');
    return [];
  }
  const reduced: ChartPoint[] = [];
  let start = 0;
  for (let at = 1; at < series.length; at++) {
    const [first, end] = [series[start]!, series[at - 1]!];
    const goesOn = series[at]![1] === first[1];
    const isLast = at === series.length - 1;
    if (goesOn && !isLast) continue;
    reduced.push(first, ...fillPoints(first, end, parts));
    if (at - 1 > start && !goesOn) reduced.push(end);
    start = at;
  }
  reduced.push(last);
  return reduced;
};

export const transformPlotDataArray = (plotData: readonly Series[]): ChartPoint[][] =>
  plotData.map(series => reduceConsecutiveDuplicates(series));

export const transformWaterfallDataToPlotDataArray = ({ event_data }: Pick<EventDataAnswer, 'event_data'>): Series[] =>
  Object.values(event_data).map(({ data }) => data);
