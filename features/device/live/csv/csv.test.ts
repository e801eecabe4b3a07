/*
 * Pins down the text of the CSV export: a row of names, a row of units with the metadata, then one
 * row for each time. It also covers how names that look like formulas are written and how a sensor
 * name turns into a file name.
 */
import Papa from 'papaparse';
import type { OscChartMetaData } from '../chart/types';
import { chartCSV, createCSVFileName, escapeCSV } from './csvText';

const metaData: OscChartMetaData = {
  sampling_frequency: 0.2,
  unit: '°F',
  sensor_count: 1,
  sensor_title: 'Surface  "hot"',
  sensor_names: ['Surface Temperature'],
  sensor_colors: ['#8E3802'],
  isSingleValueSensor: true,
};
/**
 * Months count from 0, so 2 is March. The date is built in local time, which keeps the expected
 * 3:07:02 PM right in every time zone. Times 1000 turns milliseconds into microseconds.
 */
const epoch = new Date(2026, 2, 5, 15, 7, 2).getTime() * 1000;

test('live values become a table that says where, when and what', () => {
  const [names, units, first, ...rest] = chartCSV(
    [{ epoch, value: 104.5, fractionalTs: '0', interval: 5000 }],
    metaData,
  ).split('\n');
  expect(names).toBe('Date/Time,Timestamp,Timestamp (fractional part),Surface Temperature');
  // The metadata are JSON inside one quoted cell, so each quote is doubled, and the quote in the
  // title, already escaped for JSON, reads \"" here. The two spaces in the title have become one.
  expect(units).toMatch(/^[^,]+,microseconds,"\{""sampling_frequency"":0\.2,.*Surface \\""hot\\"".*\}",°F$/);
  // A fraction of '0' leaves its cell empty.
  expect(first).toBe(`03/05/2026 | 3:07:02 PM,${epoch},,104.5`);
  // The text ends with a line break and has no row after the only reading.
  expect(rest).toEqual(['']);
});

test.each([
  ['=HYPERLINK("https://a.test","Hot")', `'=HYPERLINK("https://a.test","Hot")`],
  ['@SUM(1)', "'@SUM(1)"],
  ['+1', "'+1"],
  ['-5 V supply', "'-5 V supply"],
  ['Pump,=1+1', 'Pump,=1+1'],
  ['Pump = 1', 'Pump = 1'],
])('a sensor named %s stays a name in its own column', (name, cell) => {
  const text = chartCSV([], { ...metaData, sensor_names: [name, 'Next'], unit: name });
  // Parsed and not split at commas, since some of the names contain commas and quotes. The first
  // three columns are date, timestamp and fraction.
  const [names, units] = Papa.parse<string[]>(text).data;
  expect(names?.slice(3)).toEqual([cell, 'Next']);
  // The one unit is repeated under each sensor name.
  expect(units?.slice(3)).toEqual([cell, cell]);
});

test('three axes share their times', () => {
  const axis = (value: number) => [[epoch, value, 7]] as const;
  const text = chartCSV([axis(1), axis(2), axis(3)], { ...metaData, isSingleValueSensor: false });
  // Three series with the same time give one row, with the shared fraction 7 ahead of the values
  // 1, 2 and 3.
  expect(text.split('\n')[2]).toBe(`03/05/2026 | 3:07:02 PM,${epoch},7,1,2,3`);
});

test('a sensor can name a file, but no folder', () => {
  // Slashes and spaces become underscores while dots stay. Five past midnight is written as 12_05
  // with AM.
  expect(createCSVFileName('../Temp/Hall 1', new Date(2026, 11, 3, 0, 5, 9))).toBe(
    '.._Temp_Hall_1_2026_Dec_03_12_05_09_AM',
  );
  // The line break, the tab, the spaces and the `&nbsp;` shrink to single spaces, and quotes are
  // doubled.
  expect(escapeCSV('a\r\n\t b&nbsp; "c"')).toBe('a b ""c""');
});
