/*
 * Builds the chart plan of a spectrum from lines that are already in display units. The fixed part
 * is the option; the axis functions are called with a shown stretch and work out ticks and
 * amplitudes for it. They keep the state and room given here, so a change in either needs a new
 * plan.
 */
import { aimedAt } from '../../charts/aim';
import type { ChartPlan, Reach, Room } from '../../charts/plan';
import { ticksOf } from '../../format/ticks';
import { zoomModel } from '../../records/zoom';
import { labelLook, valueAxis } from '../../records/xAxis';
import { axisNumber } from '../../records/axisNumber';
import { ink } from '../../styles/palette';
import { xUnit } from '../state/display';
import type { PageState } from '../state/types';
import { autoYRange } from '../state/yRange';
import {
  frameOptions,
  type Line,
  lineSeries,
  reachOfLines,
  readingsAt,
  ticksFor,
  tooltip,
  yAxis,
  zoomFor,
} from './shared';

const ofValueType: Record<string, string> = { Peak: 'Pk', RMS: 'RMS', 'Peak-to-Peak': 'P2P' };

export const spectrumPlan = (state: PageState, lines: readonly Line[], room: Room): ChartPlan => {
  const { yRange, unit, valueType } = state;
  const frequencyUnit = xUnit(state);
  const reach = reachOfLines(lines, 0);
  // A value type without an entry leaves the bare unit, and trim removes the space after it: g
  // with Peak reads "g Pk".
  const shownUnit = `${unit} ${ofValueType[valueType] ?? ''}`.trim();
  const place = (x: number) => `${Number(x.toFixed(2))} ${frequencyUnit}`;
  const points = lines.map(line => line.points);
  return {
    ...zoomFor(lines),
    reach,
    lines: points,
    // Same texts as the tooltip in the option, but the place first goes through aimedAt, which
    // needs the current scale.
    tipFor: perPixel => readingsAt(lines, shownUnit, place, x => aimedAt(points, x, perPixel)),
    yAxisFor: (shown: Reach) => {
      // The user's range wins over the automatic one and carries no interval.
      if (yRange) return { min: yRange.minYValue, max: yRange.maxYValue };
      const [min, max, interval] = autoYRange(state, shown);
      return { min, max, interval };
    },
    xAxisFor: ([min, max]: Reach) => {
      // Labels and tick marks share these values, so they stay aligned.
      const customValues = ticksOf({ min, max }, ticksFor(room.width));
      return {
        axisLabel: { ...labelLook, customValues, formatter: axisNumber },
        axisTick: { customValues, lineStyle: { color: ink.line } },
      };
    },
    option: {
      ...frameOptions(),
      tooltip: tooltip(state, lines, shownUnit, place),
      dataZoom: [zoomModel('x')],
      xAxis: valueAxis({ title: frequencyUnit }, reach),
      yAxis: yAxis(shownUnit, room),
      series: lineSeries(lines),
    },
  };
};
