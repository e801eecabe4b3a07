// Bubbles in their right places on plain ground, for when no maps provider is set up.
import { chartLook } from '../../../charts/look';
import type { ChartPlan, Room } from '../../../charts/plan';
import { zoomModel } from '../../../records/zoom';
import { ink } from '../../../styles/palette';
import { ticksOf } from '../../../format/ticks';
import type { Place } from './places';
import { textOf } from '../../../format/text';

const toRadians = Math.PI / 180;

/** Degrees north as maps draw them: so that shapes keep their look. */
const northing = (lat: number) =>
  Math.log(Math.tan(Math.PI / 4 + (Math.max(-85, Math.min(85, lat)) * toRadians) / 2)) / toRadians;
/**
 * Undoes `northing`: 60 degrees become about 75.46, and these become 60 again. Latitudes beyond 85
 * come back as 85.
 */
const latitude = (value: number) => (2 * Math.atan(Math.exp(value * toRadians)) - Math.PI / 2) / toRadians;

/**
 * At most two decimals, without trailing zeros: -12.5 with E and W reads 12.5° W. Zero takes the
 * first letter.
 */
const named = (value: number, [positive, negative]: readonly [string, string]) =>
  `${Number(Math.abs(value).toFixed(2))}° ${value < 0 ? negative : positive}`;

/**
 * In degrees. A single place has a span of 0, and without this floor the scale would be 0 too.
 */
const leastSpan = 0.02;

/** Round degrees, but none so near the edge that its text would be cut. */
const degrees = ([low, high]: readonly [number, number], pixels: number): number[] => {
  // 22 pixels in degrees: for 0 to 40 on 440 pixels that is 2, so ticks are sought from 2 to 38.
  const edge = ((high - low) * 22) / pixels;
  return ticksOf({ min: low + edge, max: high - edge }, Math.max(2, pixels / 90));
};

/**
 * Finds the stretch of both axes that shows all points. The larger scale wins, so that both
 * directions fit: spans of 40 and 20 in a room of 488 by 510 need 0.1 and 0.05 degrees per pixel,
 * so 0.1 is taken and the map covers 48.8 by 51. The floor of 60 pixels keeps a tiny room from
 * dividing by zero or less.
 */
const fitted = (points: readonly (readonly [number, number])[], { width, height }: Room) => {
  const middleAndSpan = (axis: 0 | 1) => {
    const values = points.map(point => point[axis]);
    const [low, high] = [Math.min(...values), Math.max(...values)];
    return { middle: (low + high) / 2, span: Math.max(high - low, leastSpan) };
  };
  const [x, y] = [middleAndSpan(0), middleAndSpan(1)];
  // Degrees per pixel, alike in both directions, with room for the outermost bubbles.
  const scale = Math.max(x.span / Math.max(60, width - 88), y.span / Math.max(60, height - 110));
  const around = (middle: number, pixels: number) =>
    [middle - (scale * pixels) / 2, middle + (scale * pixels) / 2] as const;
  return { x: around(x.middle, width), y: around(y.middle, height) };
};

/**
 * The upright axis counts in `northing`, not in degrees: points and reach are converted on the way
 * in, and labels go back through `latitude`.
 */
export const plainGroundPlan = (places: readonly Place[], room: Room): ChartPlan => {
  const points = places.map(({ lat, long }) => [long, northing(lat)] as const);
  const reach = fitted(points, room);
  const axis = {
    type: 'value',
    axisLine: { show: false },
    splitLine: { lineStyle: { color: '#e3e8ee' } },
    splitNumber: 4,
  };
  const meridians = degrees(reach.x, room.width);
  // Round ticks are sought in true degrees and converted afterwards, as even steps of the axis
  // would be crooked degrees. The one at 75.46 is labelled 60° N.
  const parallels = degrees([latitude(reach.y[0]), latitude(reach.y[1])], room.height).map(northing);
  // Ticks and labels get the same values, so the texts stand at the chosen degrees instead of the
  // chart's own.
  const along = (customValues: number[], formatter: (value: number) => string) => ({
    axisTick: { show: false, customValues },
    axisLabel: { color: ink.quiet, fontSize: 10, inside: true, customValues, formatter },
  });
  return {
    zoomAxes: ['x', 'y'],
    leastZoomSpan: 1,
    option: {
      ...chartLook,
      grid: {
        left: 0,
        right: 0,
        top: 0,
        bottom: 0,
        outerBoundsMode: 'none',
        show: true,
        backgroundColor: '#f3f6f9',
        borderWidth: 0,
      },
      dataZoom: [zoomModel('x'), zoomModel('y')],
      xAxis: { ...axis, min: reach.x[0], max: reach.x[1], ...along(meridians, value => named(value, ['E', 'W'])) },
      yAxis: {
        ...axis,
        min: reach.y[0],
        max: reach.y[1],
        ...along(parallels, value => named(latitude(value), ['N', 'S'])),
      },
      series: [
        {
          type: 'scatter',
          data: places.map(({ radius, colour, alarmInfo }, index) => ({
            value: points[index],
            symbolSize: radius * 2,
            itemStyle: { color: colour, opacity: 0.72, borderColor: '#fff', borderWidth: 2 },
            name: textOf(alarmInfo.name),
          })),
          label: {
            show: places.length < 30,
            position: 'bottom',
            formatter: '{b}',
            color: ink.text,
            fontSize: 10,
            textBorderColor: '#f3f6f9',
            textBorderWidth: 2,
            width: 90,
            overflow: 'truncate',
          },
          labelLayout: { hideOverlap: true },
        },
      ],
    },
  };
};
