import { chartLook } from '../../charts/look';
import type { ChartPlan, Room } from '../../charts/plan';
import { tipBox, tooltipLook } from '../../charts/tip';
import { shortNumber } from '../../format/numbers';
import { axisNumber } from '../../records/axisNumber';
import { ink } from '../../styles/palette';
import type { Orbit } from './state';

const frame = { left: 46, right: 14, top: 10, bottom: 40 };

/** Both axes in the same scale: a circle must look like one. */
export const orbitPlan = ({ points, title }: Orbit, { width, height }: Room): ChartPlan => {
  const reach = points.reduce((most, [x, y]) => Math.max(most, Math.abs(x), Math.abs(y)), 0) * 1.08 || 1;
  const side = Math.max(40, Math.min(width - frame.left - frame.right, height - frame.top - frame.bottom));
  const [across = '', up = ''] = title.split(' - ');
  const axis = {
    type: 'value',
    min: -reach,
    max: reach,
    splitNumber: 4,
    nameLocation: 'middle',
    nameTextStyle: { color: ink.quiet, fontSize: 11 },
    axisLine: { show: true, onZero: false, lineStyle: { color: ink.line } },
    axisTick: { show: false },
    splitLine: { lineStyle: { color: ink.grid } },
    axisLabel: { color: ink.quiet, fontSize: 10, formatter: axisNumber, showMinLabel: false, showMaxLabel: false },
  };
  return {
    // An orbit turns back on itself: thinning by columns would break it.
    option: {
      ...chartLook,
      grid: {
        left: frame.left + (width - frame.left - frame.right - side) / 2,
        top: frame.top,
        width: side,
        height: side,
        outerBoundsMode: 'none',
      },
      tooltip: {
        ...tooltipLook,
        trigger: 'item',
        formatter: ({ value }: { value: [number, number] }) =>
          tipBox('', [
            { name: across, value: shortNumber(value[0]) },
            { name: up, value: shortNumber(value[1]) },
          ]),
      },
      xAxis: { ...axis, name: across, nameGap: 22 },
      yAxis: { ...axis, name: up, nameGap: 34 },
      series: [
        {
          type: 'line',
          data: points,
          showSymbol: false,
          symbolSize: 8,
          lineStyle: { width: 1.4, color: ink.primary },
          itemStyle: { color: ink.primary },
          markLine: zeroLines,
        },
        // Where the orbit begins, so that its direction can be told.
        { type: 'scatter', data: points.slice(0, 1), symbolSize: 9, itemStyle: { color: '#e58a2b' }, silent: true },
      ],
    },
  };
};

const zeroLines = {
  silent: true,
  symbol: 'none',
  label: { show: false },
  lineStyle: { color: ink.line, type: 'solid', width: 1 },
  data: [{ xAxis: 0 }, { yAxis: 0 }],
};
