/*
 * Builds the chart plan of a waveform. The points and the reach stay in microseconds; only the
 * labels, the tooltip title and the choice of ticks use the time since the first sample, in
 * milliseconds or seconds.
 */
import type { ChartPlan, Reach, Room } from '../../charts/plan';
import { ticksOf } from '../../format/ticks';
import { zoomModel } from '../../records/zoom';
import { labelLook, valueAxis } from '../../records/xAxis';
import { ink } from '../../styles/palette';
import type { PageState } from '../state/types';
import { frameOptions, type Line, lineSeries, reachOfLines, ticksFor, tooltip, yAxis, zoomFor } from './shared';

/** A waveform's times count from its first sample, in the unit that suits its rate. */
export const wavePlan = (state: PageState, lines: readonly Line[], room: Room): ChartPlan => {
  const { timeBase, unit } = state;
  const { startUs, unit: timeUnit, decimals } = timeBase;
  const unitUs = timeUnit === 'ms' ? 1000 : 1e6;
  const reach = reachOfLines(lines, startUs);
  // With a start of 5000000, the unit ms and one decimal, 5012500 reads "12.5"; Number drops
  // trailing zeros.
  const label = (us: number) => String(Number(((us - startUs) / unitUs).toFixed(decimals)));
  return {
    ...zoomFor(lines),
    reach,
    lines: lines.map(({ points }) => points),
    xAxisFor: ([from, to]: Reach) => {
      const ends = { min: (from - startUs) / unitUs, max: (to - startUs) / unitUs };
      // Ticks are chosen in the unit that is read, then turned back into axis values: 5 ms after a
      // start of 2000000 stands at 2005000.
      const customValues = ticksOf(ends, ticksFor(room.width)).map(time => startUs + time * unitUs);
      return {
        axisLabel: { ...labelLook, customValues, formatter: label },
        axisTick: { customValues, lineStyle: { color: ink.line } },
      };
    },
    option: {
      ...frameOptions(),
      tooltip: tooltip(state, lines, unit, x => `${label(x)} ${timeUnit}`),
      dataZoom: [zoomModel('x')],
      xAxis: valueAxis({ title: `Time (${timeUnit})` }, reach),
      yAxis: yAxis(unit, room),
      series: lineSeries(lines),
    },
  };
};
