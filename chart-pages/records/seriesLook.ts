import { isRecord } from '@/core/utils/records';
import type { Options } from '../charts/plan';
import type { Point } from '../charts/thinning';
import { seriesColour } from '../styles/palette';
import type { ChartOptions, SeriesRecord } from '@/components/webview/contracts/chartOptions';

type DrawnAs = 'line' | 'bar' | 'scatter';

export const drawnAs = (series: SeriesRecord, chartType: string | undefined): DrawnAs => {
  const kind = series.type ?? chartType ?? 'line';
  if (kind === 'column' || kind === 'bar') return 'bar';
  return kind.startsWith('scatter') || kind === 'bubble' ? 'scatter' : 'line';
};

const isArea = (series: SeriesRecord, chartType: string | undefined) =>
  (series.type ?? chartType ?? '').startsWith('area');

export const colourOf = (series: SeriesRecord, index: number): string =>
  typeof series.color === 'string' && series.color ? series.color : seriesColour(index);

// Some dashboards keep the switch itself, some a record around it.
const hasMarkers = ({ plotOptions }: ChartOptions): boolean => {
  const enabled = plotOptions?.series?.marker?.enabled;
  return enabled === true || (isRecord(enabled) && enabled.enabled === true);
};

/** Whether a reading stands alone between two gaps. It needs a dot, since no line leads to it. */
const hasLonePoint = (line: readonly Point[]): boolean => {
  let isAfterGap = true;
  for (let place = 0; place < line.length; place += 1) {
    const isGap = line[place]![1] == null;
    if (isAfterGap && !isGap && line[place + 1]?.[1] == null) return true;
    isAfterGap = isGap;
  }
  return false;
};

const lineLook = (record: ChartOptions, series: SeriesRecord, line: readonly Point[], colour: string): Options => ({
  type: 'line',
  showSymbol: hasMarkers(record) || hasLonePoint(line),
  symbol: 'circle',
  symbolSize: line.length > 200 ? 4 : 6,
  connectNulls: false,
  smooth: series.type?.includes('spline') ?? false,
  lineStyle: { width: 1.6, color: colour },
  areaStyle: isArea(series, record.chart?.type) ? { color: colour, opacity: 0.16 } : undefined,
});

/** A dot is smaller than a finger: its unseen rim can be touched too. */
const scatterLook = (colour: string, count: number): Options => ({
  type: 'scatter',
  symbolSize: 7,
  itemStyle: count > 2000 ? { color: colour } : { color: colour, borderColor: 'transparent', borderWidth: 18 },
});

export const seriesLook = (
  record: ChartOptions,
  series: SeriesRecord,
  index: number,
  line: readonly Point[],
): Options => {
  const count = line.length;
  const colour = colourOf(series, index);
  const kind = drawnAs(series, record.chart?.type);
  const labels = record.plotOptions?.series?.dataLabels;
  return {
    id: `s${index}`,
    name: series.name ?? `Series ${index + 1}`,
    color: colour,
    itemStyle: { color: colour, borderRadius: kind === 'bar' ? 2 : 0 },
    // Bars already get a shadow when touched. A colour for the touch would stay after it.
    emphasis: { disabled: kind === 'bar' || count > 2000 },
    label: labels?.enabled ? { show: true, rotate: -(labels.rotation ?? 0), fontSize: 11 } : undefined,
    ...(kind === 'line'
      ? lineLook(record, series, line, colour)
      : kind === 'bar'
        ? { type: 'bar', barMaxWidth: 42 }
        : scatterLook(colour, count)),
  };
};
