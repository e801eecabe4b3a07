// The assistant answers with rows or with ready series; both become an option record.
import { isRecord, recordsIn } from '@/core/utils/records';
import { timeOfText } from '@/core/utils/shortDate';
import { wordOf } from '../../format/words';
import { fieldTitle } from '../../records/rows';
import type { ChartOptions, SeriesRecord } from '@/components/webview/contracts/chartOptions';
import type { AnswerState } from './state';

type Row = Record<string, unknown>;

const isNumber = (value: unknown) =>
  value !== '' && value !== null && typeof value !== 'boolean' && Number.isFinite(Number(value));
const startsWithDate = /^\d{4}-\d{2}-\d{2}/;

const timeOf = (value: unknown): number | null => {
  if (typeof value === 'string' && startsWithDate.test(value)) return timeOfText(value);
  return typeof value === 'number' && value > 1e11 ? value : null;
};

const kindOf = (chartType: string): string => {
  const kind = chartType.toLowerCase();
  if (kind.includes('pie') || kind.includes('donut') || kind.includes('doughnut')) return 'pie';
  return ['area', 'column', 'scatter', 'bar'].find(known => kind.includes(known)) ?? 'line';
};

/** The field along the x axis: the first that holds times or words, else the first of all. */
const placeField = (rows: readonly Row[], fields: readonly string[]) =>
  fields.find(field => rows.every(row => timeOf(row[field]) !== null)) ??
  fields.find(field => rows.some(row => !isNumber(row[field]))) ??
  fields[0] ??
  '';

const titleIn = (settings: Row, axis: 'xAxis' | 'yAxis'): string => {
  const own = settings[axis];
  const title = isRecord(own) ? own.title : settings[axis === 'xAxis' ? 'x_axis_title' : 'y_axis_title'];
  return typeof title === 'string' ? title : isRecord(title) && typeof title.text === 'string' ? title.text : '';
};

const fromRows = (rows: readonly Row[], kind: string): Pick<ChartOptions, 'series' | 'xAxis'> => {
  const fields = Object.keys(rows[0] ?? {});
  const place = placeField(rows, fields);
  const values = fields.filter(field => field !== place && rows.some(row => isNumber(row[field])));
  if (kind === 'pie')
    return { series: [{ data: rows.map(row => ({ name: wordOf(row[place]), y: Number(row[values[0] ?? '']) })) }] };
  const times = rows.map(row => timeOf(row[place]));
  const isTime = times.every(time => time !== null);
  const isPlain = !isTime && rows.every(row => isNumber(row[place]));
  const series = values.map((field): SeriesRecord => ({
    name: fieldTitle(field),
    data: rows.map((row, index) =>
      isPlain ? [row[place], row[field]] : isTime ? [times[index], row[field]] : row[field],
    ),
  }));
  if (isTime && kind !== 'line' && kind !== 'area') {
    return {
      xAxis: { type: 'datetime', categories: times },
      series: series.map(entry => ({ ...entry, data: entry.data?.map(pair => (pair as unknown[])[1]) })),
    };
  }
  return {
    xAxis: isTime ? { type: 'datetime' } : isPlain ? {} : { categories: rows.map(row => wordOf(row[place])) },
    series,
  };
};

export const answerRecord = ({
  chartData,
  chartType,
  chartSettings,
}: Pick<AnswerState, 'chartData' | 'chartType' | 'chartSettings'>): ChartOptions => {
  const kind = kindOf(chartType ?? '');
  const items = recordsIn(isRecord(chartData) ? chartData.series : chartData);
  const isReady = items.length > 0 && items.every(item => Array.isArray(item.data));
  const own = isRecord(chartSettings.xAxis) ? chartSettings.xAxis : {};
  const { series, xAxis } = isReady ? { series: items as SeriesRecord[], xAxis: own } : fromRows(items, kind);
  return {
    chart: { type: kind },
    series,
    xAxis: { ...xAxis, title: titleIn(chartSettings, 'xAxis') },
    yAxis: { title: titleIn(chartSettings, 'yAxis') },
    plotOptions: { pie: { showInLegend: true, dataLabels: { format: '{point.name}<br>{point.percentage:.1f} %' } } },
  };
};
