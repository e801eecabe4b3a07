// Bubbles in their right places on plain ground, for when no maps provider is set up.
import type { ChartPlan, Room } from '../../../charts/plan';
import { ink } from '../../../styles/palette';
import type { Place } from './places';
import { textOf } from '../../../format/text';

/**
 * Multiplying by it turns degrees into radians, dividing turns them back.
 */
const toRadians = Math.PI / 180;

/** Degrees north as maps draw them: so that shapes keep their look. */
const northing = (lat: number) => Math.log(Math.tan(Math.PI / 4 + (Math.max(-85, Math.min(85, lat)) * toRadians) / 2)) / toRadians;
/**
 * Undoes northing, so that axis labels can show real degrees: 60° north is drawn at about 75.46,
 * and 75.46 comes back as 60. What northing clamped stays clamped, so 89 comes back as 85.
 */
const latitude = (value: number) => (2 * Math.atan(Math.exp(value * toRadians)) - Math.PI / 2) / toRadians;

/**
 * Number drops the zeros that toFixed leaves: -3.5 with E and W becomes "3.5° W". Zero counts as
 * positive.
 */
const named = (value: number, [positive, negative]: readonly [string, string]) => `${Number(Math.abs(value).toFixed(2))}° ${value < 0 ? negative : positive}`;

/**
 * In degrees. Keeps the span above zero for a single place, or for several on one spot; otherwise
 * the axes would begin and end at the same value.
 */
const leastSpan = 0.02;

/**
 * Needs at least one point, since the lowest and highest of an empty list are infinities without a
 * middle.
 */
const fitted = (points: readonly (readonly [number, number])[], { width, height }: Room) => {
  const middleAndSpan = (axis: 0 | 1) => {
    const values = points.map(point => point[axis]);
    const [low, high] = [Math.min(...values), Math.max(...values)];
    return { middle: (low + high) / 2, span: Math.max(high - low, leastSpan) };
  };
  const [x, y] = [middleAndSpan(0), middleAndSpan(1)];
  // Degrees per pixel, alike in both directions, with room for the outermost bubbles.
  const scale = Math.max(x.span / Math.max(60, width - 120), y.span / Math.max(60, height - 120));
  // The coarser of the two scales serves both axes, so everything fits. In a room of 420 by 320
  // with spans of 3 and 1, the scale is max(3 / 300, 1 / 200) = 0.01: x covers 4.2 degrees and y
  // 3.2, which leaves 0.6 degrees, or 60 pixels, to the left and right of the outermost points.
  return { x: [x.middle - (scale * width) / 2, x.middle + (scale * width) / 2], y: [y.middle - (scale * height) / 2, y.middle + (scale * height) / 2] };
};

export const plainGroundPlan = (places: readonly Place[], room: Room): ChartPlan => {
  // Same order as the places, because the series below finds each point by the index of its place.
  // Longitude stays as it is; latitude is stretched first, so that plain linear axes will do.
  const points = places.map(({ lat, long }) => [long, northing(lat)] as const);
  const reach = fitted(points, room);
  const axis = {
    type: 'value',
    axisLine: { show: false },
    axisTick: { show: false },
    splitLine: { lineStyle: { color: '#e3e8ee' } },
    splitNumber: 4,
  };
  // Shared by both axes, so that they zoom together. Filter mode "none" keeps points in the data
  // when they lie outside one axis's window, and the wheel zooms with Ctrl held, which leaves
  // plain scrolling to the page.
  const zoom = { type: 'inside', filterMode: 'none', zoomOnMouseWheel: 'ctrl', preventDefaultMouseMove: false, minSpan: 1 };
  // The grid fills the whole room, so labels have to stand inside it. Those at the two ends are
  // hidden, as the ends are fitted values rather than round ones.
  const label = { color: ink.quiet, fontSize: 10, inside: true, showMinLabel: false, showMaxLabel: false };
  return {
    lines: [],
    option: {
      animation: false,
      textStyle: { fontFamily: 'inherit' },
      grid: { left: 0, right: 0, top: 0, bottom: 0, outerBoundsMode: 'none', show: true, backgroundColor: '#f3f6f9', borderWidth: 0 },
      dataZoom: [
        { ...zoom, xAxisIndex: 0 },
        { ...zoom, yAxisIndex: 0 },
      ],
      xAxis: { ...axis, min: reach.x[0], max: reach.x[1], axisLabel: { ...label, formatter: (value: number) => named(value, ['E', 'W']) } },
      yAxis: { ...axis, min: reach.y[0], max: reach.y[1], axisLabel: { ...label, formatter: (value: number) => named(latitude(value), ['N', 'S']) } },
      series: [
        {
          type: 'scatter',
          data: places.map(({ radius, colour, alarmInfo }, index) => ({
            value: points[index],
            symbolSize: radius * 2,
            itemStyle: { color: colour, opacity: 0.72, borderColor: '#fff', borderWidth: 2 },
            name: textOf(alarmInfo.name),
          })),
          label: { show: places.length < 30, position: 'bottom', formatter: '{b}', color: ink.text, fontSize: 10, width: 90, overflow: 'truncate' },
          labelLayout: { hideOverlap: true },
        },
      ],
    },
  };
};
