/*
 * Checks how rows of an answer become chart records, and how single cells and rows are read for
 * links and alarm phases. Each table pairs an input with what must come out. The chart cases
 * compare just the keys they name, so a record may hold more than is listed.
 */
import { answerRecord } from './answerRecord';
import { linkIn, phaseOf } from './links';

/**
 * Every case gets the same axis title, so the differences in the results come from the chart type
 * and the rows.
 */
const answer = (chartType: string, chartData: unknown) => answerRecord({ chartType, chartData, chartSettings: { yAxis: { title: 'Alarms' } } });

// The text '3' must pass through unchanged, and the 2 in Date.UTC(2024, 2, 7) means March, since
// months count from 0.
test.each([
  ['rows by name', 'column_chart', [{ site: 'A', high: 2, low: '3' }], { xAxis: { categories: ['A'] }, series: [{ name: 'High', data: [2] }, { name: 'Low', data: ['3'] }] }],
  ['rows by day', 'line', [{ day: '2024-03-07', count: 2 }], { xAxis: { type: 'datetime' }, series: [{ name: 'Count', data: [[Date.UTC(2024, 2, 7), 2]] }] }],
  ['rows by number', 'line', [{ hz: 1, amplitude: 2 }], { series: [{ name: 'Amplitude', data: [[1, 2]] }] }],
  ['shares', 'donut', [{ level: 'High', count: 2 }], { chart: { type: 'pie' }, series: [{ data: [{ name: 'High', y: 2 }] }] }],
  ['ready series', 'area', [{ name: 'x', data: [1, 2] }], { chart: { type: 'area' }, series: [{ name: 'x', data: [1, 2] }] }],
])('an answer of %s becomes a chart', (_what, type, data, expected) => expect(answer(type, data)).toMatchObject(expected));

// The whole value has to be the link: one in the middle of a sentence gives null, as do other
// schemes and numbers.
test.each([
  ['https://a.test/x', { url: 'https://a.test/x', text: 'https://a.test/x' }],
  ['[Report](https://a.test/x)', { url: 'https://a.test/x', text: 'Report' }],
  ['javascript:alert(1)', null],
  ['see https://a.test', null],
  [4, null],
])('%s holds the link %j', (value, link) => expect(linkIn(value)).toEqual(link));

// A phase given in the row outweighs its status, as the last case shows.
test.each([
  [{ status: 'FIXED' }, 'historical_alarms'],
  [{ status: 'NEW' }, 'active_alarms'],
  [{ status: 'NEW', alarm_phase: 'historical_alarms' }, 'historical_alarms'],
])('the alarm %j is looked for among the %s', (row, phase) => expect(phaseOf(row)).toBe(phase));
