/*
 * Checks that `withGaps` keeps a missing average apart from a real zero, in series, tables, pivots
 * and totals. Each case builds a small result set by hand and reads it back through the library's
 * own methods.
 */
import { ResultSet } from '@cubejs-client/core';
import { withGaps } from './gaps';

/**
 * Three days are asked for, but the rows below leave out 2 March, so that day has to be filled in.
 */
const day = { dimension: 'Alarms.created', granularity: 'day', dateRange: ['2024-03-01', '2024-03-03'] };
const row = (date: string, count: string | null, age: string | null) => ({
  'Alarms.created.day': `${date}T00:00:00.000`,
  'Alarms.created': `${date}T00:00:00.000`,
  'Alarms.count': count,
  'Alarms.averageAge': age,
});

/**
 * Without time dimensions the same helper builds an answer of totals.
 */
const answerOf = (timeDimensions: object[], data: object[]) => {
  const measures = ['Alarms.count', 'Alarms.averageAge'];
  const query = { measures, dimensions: [], timeDimensions };
  const titles = Object.fromEntries(measures.map(name => [name, { title: name, shortTitle: name, type: 'number' }]));
  const annotation = { measures: titles, dimensions: {}, segments: {}, timeDimensions: {} };
  const results = [{ query, data, annotation }];
  return withGaps(new ResultSet({ queryType: 'regularQuery', results, pivotQuery: query } as never));
};

it('leaves a gap where nothing was averaged, and counts nothing as 0', () => {
  // 2 March has no row and 3 March has a null average: both count as 0 but show null as age.
  const answer = answerOf([day], [row('2024-03-01', '2', '4.5'), row('2024-03-03', '0', null)]);
  const [counts, ages] = answer.series().map(({ series }) => series.map(({ value }) => value));
  expect([counts, ages]).toEqual([
    [2, 0, 0],
    [4.5, null, null],
  ]);
  // Tables keep the values as text, so `4.5` is a string here and a number in the series.
  expect(answer.tablePivot().map(found => found['Alarms.averageAge'])).toEqual(['4.5', null, null]);
  expect(
    answer
      .pivot()
      .at(-1)
      ?.yValuesArray.map(([, value]) => value),
  ).toEqual(['0', null]);
});

it('knows totals, and which of them are missing', () => {
  // Totals belong to no day, so both date fields are taken off the row.
  const { 'Alarms.created': _time, 'Alarms.created.day': _day, ...totals } = row('', '0', null);
  expect(answerOf([], [totals]).totalRow()).toMatchObject({ 'Alarms.count': 0, 'Alarms.averageAge': null });
  expect(answerOf([], []).totalRow()).toBeUndefined();
});
