import type { PageLink, ViewEvent } from '../../link/viewLink';
import { answerRecord } from './answerRecord';
import { linkIn, phaseOf } from './links';
import { followLink, openAlarm } from './redirects';
import { initialAnswer, reduceAnswer } from './state';

const answer = (chartType: string, chartData: unknown) =>
  answerRecord({ chartType, chartData, chartSettings: { yAxis: { title: 'Alarms' } } });

test.each([
  [
    'rows by name',
    'column_chart',
    [
      { severity: 'ALERT_FATAL', high: 2, low: '3' },
      { severity: null, high: 1, low: 4 },
    ],
    {
      xAxis: { categories: ['Critical', '--'] },
      series: [
        { name: 'High', data: [2, 1] },
        { name: 'Low', data: ['3', 4] },
      ],
    },
  ],
  [
    'rows by day',
    'line',
    [{ day: '2024-03-07', count: 2 }],
    { xAxis: { type: 'datetime' }, series: [{ name: 'Count', data: [[new Date(2024, 2, 7).getTime(), 2]] }] },
  ],
  ['rows by number', 'line', [{ hz: 1, amplitude: 2 }], { series: [{ name: 'Amplitude', data: [[1, 2]] }] }],
  [
    'shares',
    'donut',
    [{ level: 'High', count: 2 }],
    { chart: { type: 'pie' }, series: [{ data: [{ name: 'High', y: 2 }] }] },
  ],
  [
    'ready series',
    'area',
    [{ name: 'x', data: [1, 2] }],
    { chart: { type: 'area' }, series: [{ name: 'x', data: [1, 2] }] },
  ],
])('an answer of %s becomes a chart', (_what, type, data, expected) =>
  expect(answer(type, data)).toMatchObject(expected),
);

test.each([
  ['https://a.test/x', { url: 'https://a.test/x', text: 'https://a.test/x' }],
  ['[Report](https://a.test/x)', { url: 'https://a.test/x', text: 'Report' }],
  ['javascript:alert(1)', null],
  ['see https://a.test', null],
  [4, null],
])('%s holds the link %j', (value, link) => expect(linkIn(value)).toEqual(link));

test.each([
  [{ status: 'FIXED' }, 'historical_alarms'],
  [{ status: 'NEW' }, 'active_alarms'],
  [{ status: 'NEW', alarm_phase: 'historical_alarms' }, 'historical_alarms'],
])('the alarm %j is looked for among the %s', (row, phase) => expect(phaseOf(row)).toBe(phase));

test('each link and each alarm is followed once, whatever was followed before', () => {
  const records: Record<string, { type: string; data: Record<string, unknown> | null }> = {};
  const went: unknown[] = [];
  let state = initialAnswer;
  // What the app does whenever either record changes; the page hears of its own writes.
  const write = (name: string, written: unknown) => {
    const record = written as (typeof records)[string];
    records[name] = record;
    const { setURLRedirectionData: url, setAlarmRedirectionData: alarm } = records;
    if (url?.type) went.push(url.data?.url);
    else if (alarm?.type) went.push(alarm.data?.alarmId);
    const field = name === 'setURLRedirectionData' ? 'urlRedirectData' : 'alarmRedirectData';
    if (record.type)
      state = reduceAnswer(state, { kind: 'envelope', field, ...record, isPast: false } as ViewEvent<'gen_ai'>);
  };
  const link = { call: write } as unknown as PageLink<'gen_ai'>;
  const open = (alarmId: number) =>
    openAlarm(link, state.followed, { alarmId, alarmType: 'ASSET', alarmPhase: 'active_alarms' });
  const follow = (url: string) => followLink(link, state.followed, url);
  follow('a');
  open(1);
  open(2);
  follow('b');
  follow('b');
  open(3);
  expect(went).toEqual(['a', 1, 2, 'b', 'b', 3]);
});
