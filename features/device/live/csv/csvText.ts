// The readings of a chart as a table. Its layout is what people's own sheets expect.

import type { OscChartMetaData, OscPoint } from '../chart/types';
import type { SingleValuePoint } from '../polling/poller';

/**
 * Nothing in the values themselves tells the two shapes apart: chartCSV goes by
 * metaData.isSingleValueSensor and casts, so that flag must match the list handed over.
 */
export type ChartValues = readonly SingleValuePoint[] | readonly (readonly OscPoint[])[];

const two = (value: number) => String(value).padStart(2, '0');
const months = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];
/**
 * Midnight and noon both leave a remainder of 0, which becomes 12; 15 becomes 3.
 */
const hourOf = (time: Date) => time.getHours() % 12 || 12;
const halfOf = (time: Date) => (time.getHours() < 12 ? 'AM' : 'PM');

const dateText = (timestampUs: number): string => {
  // Timestamps come in microseconds and Date takes milliseconds. The parts are read in the phone's
  // own time zone, the one that the second header row names.
  const time = new Date(timestampUs / 1000);
  const date = [two(time.getMonth() + 1), two(time.getDate()), time.getFullYear()].join('/');
  return `${date} | ${hourOf(time)}:${two(time.getMinutes())}:${two(time.getSeconds())} ${halfOf(time)}`;
};

/** The name comes from the sensor, and must stay a name. */
export const createCSVFileName = (sensorName: string, time = new Date()): string =>
  [
    sensorName.replace(/[ /\\]/g, '_'),
    time.getFullYear(),
    months[time.getMonth()],
    two(time.getDate()),
    two(hourOf(time)),
    two(time.getMinutes()),
    two(time.getSeconds()),
    halfOf(time),
  ].join('_');

/**
 * The order matters: a space followed by &nbsp; first becomes two spaces, and only the last step
 * joins them into one. The caller adds the outer quotes.
 */
export const escapeCSV = (text?: string): string =>
  (text ?? '')
    .replace(/\s+|&nbsp;/g, ' ')
    .replace(/"/g, '""')
    .replace(/ (?= )/g, '');

/** Names come from outside: tables would take some for formulas, and commas for the next column. */
const textCell = (text: string): string => {
  // The apostrophe goes in before the quoting, so =1,2 ends up as "'=1,2" with both inside one
  // cell.
  const plain = /^[=+\-@\t\r]/.test(text) ? `'${text}` : text;
  return /[",\r\n]/.test(plain) ? `"${plain.replaceAll('"', '""')}"` : plain;
};

const getHeaderRowCSVString = (metaData: OscChartMetaData): string[] => [
  ['Date/Time', 'Timestamp', 'Timestamp (fractional part)', ...metaData.sensor_names.map(textCell)].join(','),
  [
    new Intl.DateTimeFormat().resolvedOptions().timeZone,
    'microseconds',
    `"${escapeCSV(JSON.stringify(metaData))}"`,
    ...metaData.sensor_names.map(() => textCell(metaData.unit)),
  ].join(','),
];

const toText = (lines: readonly string[]) => lines.map(line => `${line}\n`).join('');

/**
 * The fraction column stays empty, which keeps the values in the fourth column, under the sensor's
 * name.
 */
const singleValueCSV = (points: readonly SingleValuePoint[], metaData: OscChartMetaData): string =>
  toText([
    ...getHeaderRowCSVString(metaData),
    ...points.map(({ epoch, value }) => `${dateText(epoch)},${epoch},,${value}`),
  ]);

const bulkCSV = (series: readonly (readonly OscPoint[])[], metaData: OscChartMetaData): string => {
  const isKnown = series.length === 1 || series.length === 3;
  if (!isKnown) console.warn('sensor type not found for wrote bulk data in CSV file');
  // Rows follow the first series, and the others are matched by place: a shorter one leaves empty
  // cells, and no series at all leaves just the header.
  const lines = (series[0] ?? []).map(([timestamp, , fraction], place) =>
    isKnown
      ? [dateText(timestamp), timestamp, fraction, ...series.map(points => points[place]?.[1] ?? '')].join(',')
      : dateText(timestamp),
  );
  return toText([...getHeaderRowCSVString(metaData), ...lines]);
};

export const chartCSV = (values: ChartValues, metaData: OscChartMetaData): string =>
  metaData.isSingleValueSensor
    ? singleValueCSV(values as readonly SingleValuePoint[], metaData)
    : bulkCSV(values as readonly (readonly OscPoint[])[], metaData);
