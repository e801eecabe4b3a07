import { chartLook } from '../../charts/look';
import type { ChartPlan, Options, Room } from '../../charts/plan';
import type { Point } from '../../charts/thinning';
import { tooltipLook } from '../../charts/tip';
import { valueFactor } from '../../format/units';
import { reachOf } from '../../records/points';
import { roomMs } from '../../records/recordLines';
import { timeAxis, timeLabels } from '../../records/xAxis';
import { valueAxes } from '../../records/yAxes';
import { zoomOptions } from '../../records/zoom';
import { ink } from '../../styles/palette';
import type { TrendContent, TrendMarks } from './state';
import type { TrendLine } from './trendLines';
import { trendTip } from './trendTip';
import { textOf } from '../../format/text';

/** The lines as they are shown now: without the hidden ones, in the chosen kind of value. */
export const shownLines = ({ lines, traces, hidden, valuesAre, valueType }: TrendContent): TrendLine[] => {
  const factor = valueFactor(valuesAre, valueType);
  const scaled =
    factor === 1
      ? lines
      : lines.map(line => ({ ...line, points: line.points.map(([x, y]): Point => [x, y * factor]) }));
  return [...scaled, ...traces].filter(({ key }) => !hidden.has(key));
};

const unitsOf = (lines: readonly TrendLine[], isMerged: boolean): string[] => {
  const units = [...new Set(lines.map(({ unit }) => unit))];
  return isMerged ? [units.join(', ')] : units;
};

const selectedPoint = ({ points, events }: TrendLine, eventID: unknown): Point | undefined => {
  const place = eventID == null ? -1 : (events?.eventIDs.findIndex(id => textOf(id) === textOf(eventID)) ?? -1);
  return points[place];
};

const uprights = (selected: Point | undefined, liveMs: number | null): Options => ({
  silent: true,
  symbol: 'none',
  data: [
    ...(selected
      ? [{ xAxis: selected[0], lineStyle: { color: ink.text, type: 'solid', width: 1 }, label: { show: false } }]
      : []),
    ...(liveMs
      ? [
          {
            xAxis: liveMs,
            lineStyle: { color: '#c9546c', type: 'dashed', width: 1.2 },
            label: { formatter: 'Live', color: '#c9546c', fontSize: 11 },
          },
        ]
      : []),
  ],
});

export const trendPlan = (marks: TrendMarks, lines: readonly TrendLine[], room: Room): ChartPlan => {
  const units = unitsOf(lines, marks.isMerged);
  const axisOf = ({ unit }: TrendLine) => (marks.isMerged ? 0 : units.indexOf(unit));
  const reach = reachOf(
    lines.map(({ points }) => points),
    roomMs,
  );
  const selected = lines.map(line => selectedPoint(line, marks.selectedEventID));
  const places = Math.max(0, ...lines.map(({ points }) => points.length));
  const {
    height: zoomHeight,
    dataZoom,
    ...zoom
  } = zoomOptions({ axis: 'x', places, hasSlider: room.height > 300, legendHeight: 0 });

  const { axes, above } = valueAxes(
    units.map((unit, place) => {
      const own = lines.filter(line => axisOf(line) === place);
      return {
        record: { title: unit },
        colours: own.map(({ colour }) => colour),
        lines: own.map(({ points }) => points),
        hasBars: false,
      };
    }),
    room,
  );

  // Traces are dashed to tell them from lines of events, unless they have so many points that dashes would break them
  // up.
  const isAdded = ({ events, points }: TrendLine) =>
    !events && points.length <= room.width && lines.some(line => line.events);

  return {
    ...zoom,
    reach,
    xAxisFor: timeLabels(room, false),
    lines: lines.map(({ points }) => points),
    option: {
      ...chartLook,
      grid: {
        left: 10,
        right: 14,
        top: 19 + above,
        bottom: 8 + zoomHeight,
        outerBoundsMode: 'same',
        outerBoundsContain: 'axisLabel',
      },
      tooltip: {
        ...tooltipLook,
        trigger: 'axis',
        axisPointer: { type: 'line', lineStyle: { color: '#9aa3ad' }, label: { show: false } },
        formatter: trendTip(lines, marks.frequencyUnit),
      },
      dataZoom,
      xAxis: timeAxis({}, reach),
      yAxis: axes,
      series: lines.map((line, index) => {
        const mark = selected[index];
        return {
          id: line.key,
          name: line.name,
          type: 'line',
          yAxisIndex: axisOf(line),
          data: line.points,
          showSymbol: line.events !== undefined && line.points.length <= room.width / 8,
          symbol: 'circle',
          symbolSize: 5,
          color: line.colour,
          lineStyle: { width: 1.5, type: isAdded(line) ? 'dashed' : 'solid' },
          markLine: index === 0 ? uprights(selected.find(Boolean), marks.liveMs) : undefined,
          markPoint: mark
            ? {
                silent: true,
                symbol: 'circle',
                symbolSize: 13,
                itemStyle: { color: ink.ground, borderColor: line.colour, borderWidth: 3 },
                label: { show: false },
                data: [{ coord: [...mark] }],
              }
            : undefined,
        };
      }),
    },
  };
};
