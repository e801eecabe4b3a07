// Answers a query: filters the rows of its table, groups them, measures the groups and sorts the result.
import {
  type Cell,
  type Cubes,
  type Dimension,
  dimensionOf,
  type Measure,
  measureOf,
  type Member,
  refuse,
  type Row,
} from './cube';
import { type Ahead, aheadIn, type Period, periodOf, startOf, timeText } from './times';

type Order = 'asc' | 'desc';

export type Query = {
  measures?: string[];
  dimensions?: string[];
  timeDimensions?: { dimension: string; granularity?: string; dateRange?: string | string[] }[];
  filters?: { member: string; operator: string; values?: string[] }[];
  order?: Record<string, Order> | [string, Order][];
  limit?: number;
  timezone?: string;
};

/**
 * Without a granularity a time dimension only limits the rows; without a period it only groups
 * them.
 */
type Time = Member<Dimension> & { granularity?: string; period?: Period };

type Question = { measures: Member<Measure>[]; dimensions: Member<Dimension>[]; times: Time[]; ahead: Ahead };

/**
 * Resolves each member that is to be measured or grouped by before any row is read, so an unknown
 * name is refused even when the table is empty.
 */
function read(cubes: Cubes, query: Query, nowMs: number): Question {
  const ahead = aheadIn(query.timezone);
  const question = {
    measures: (query.measures ?? []).map(path => measureOf(cubes, path)),
    dimensions: (query.dimensions ?? []).map(path => dimensionOf(cubes, path)),
    times: (query.timeDimensions ?? []).map(({ dimension, granularity, dateRange }) => ({
      ...dimensionOf(cubes, dimension),
      granularity,
      period: periodOf(dateRange, nowMs, ahead),
    })),
  };
  // Collects the distinct tables behind the members; there are no joins, so exactly one is
  // allowed. `ahead` joins the result only afterwards, because this line expects each value of
  // `question` to be a list of members.
  const used = new Set(Object.values(question).flatMap(members => members.map(({ cube }) => cube)));
  if (used.size === 0) throw refuse('Query should contain either measures, dimensions or timeDimensions');
  if (used.size > 1) throw refuse("Can't find join path to join the tables of this query");
  return { ...question, ahead };
}

/**
 * Values arrive as text, so equality compares the cell's text: the number 5 equals "5". `gt` and
 * `lt` look at the first value only, and without one they hold for no row, as comparisons with NaN
 * are false.
 */
const operators: Record<string, (cell: Cell, values: string[]) => boolean> = {
  equals: (cell, values) => values.includes(String(cell)),
  notEquals: (cell, values) => !values.includes(String(cell)),
  contains: (cell, values) => values.some(value => String(cell).includes(value)),
  gt: (cell, [value]) => Number(cell) > Number(value),
  lt: (cell, [value]) => Number(cell) < Number(value),
  set: cell => cell !== null,
};

/**
 * Operators and names are checked once, while the conditions are built, and not per row. A filter
 * can name dimensions only; a measure is refused as not found.
 */
function isAsked(cubes: Cubes, { filters = [] }: Query, { times }: Question) {
  const conditions = filters.map(({ member, operator, values = [] }) => {
    const holds = operators[operator];
    if (!holds) throw refuse(`Unknown operator: ${operator}`);
    const { name } = dimensionOf(cubes, member);
    return (row: Row) => holds(row[name] ?? null, values);
  });
  // Both ends of the period belong to it.
  const isInside = ({ name, period }: Time, row: Row) =>
    !period || (Number(row[name]) >= period[0] && Number(row[name]) <= period[1]);
  return (row: Row) => conditions.every(holds => holds(row)) && times.every(time => isInside(time, row));
}

/** What rows must have in common to be measured together. */
const keyOf =
  ({ dimensions, times, ahead }: Question) =>
  (row: Row): Row => {
    const key: Row = {};
    for (const { path, name, is } of dimensions)
      key[path] = is.type === 'time' ? timeText(Number(row[name]), ahead) : (row[name] ?? null);
    // The start of the step stands under the plain path and under the path with its granularity,
    // such as "Alarms.created" and "Alarms.created.day". Times without a granularity stay out of
    // the key and so split no groups.
    for (const { path, name, granularity } of times)
      if (granularity) key[path] = key[`${path}.${granularity}`] = startOf(Number(row[name]), granularity, ahead);
    return key;
  };

/**
 * Rows with severities HIGH, LOW, HIGH become two groups with counts "2" and "1". If no row is
 * left there are no groups either, so the result is empty and not a zero.
 */
function measured(rows: Row[], question: Question): Row[] {
  const groups = new Map<string, { key: Row; rows: Row[] }>();
  const keyFor = keyOf(question);
  for (const row of rows) {
    const key = keyFor(row);
    // A Map compares objects by identity, so the key's text serves as its identity. That works
    // because `keyOf` adds the fields in the same order for each row.
    const id = JSON.stringify(key);
    const group = groups.get(id) ?? { key, rows: [] };
    group.rows.push(row);
    groups.set(id, group);
  }
  // Measures are sent as text, which is why `compare` turns cells back into numbers first.
  const measure = (own: Row[]) => question.measures.map(({ path, is }) => [path, String(is.of(own))]);
  return [...groups.values()].map(({ key, rows: own }) => ({ ...key, ...(Object.fromEntries(measure(own)) as Row) }));
}

/**
 * Numbers in text form sort by value, "9" before "10"; if either side is no number, both are
 * compared as text. A null counts as 0 beside a number.
 */
function compare(a: Cell = null, b: Cell = null): number {
  const difference = Number(a) - Number(b);
  return Number.isNaN(difference) ? String(a).localeCompare(String(b)) : difference;
}

/**
 * An empty order counts as none. Then the first time dimension with a granularity sorts ascending,
 * or else the first measure descending; with dimensions alone, groups stay in the order in which
 * their first rows came.
 */
function sorted(data: Row[], { order = {} }: Query, { times, measures }: Question): Row[] {
  const asked = Array.isArray(order) ? order : Object.entries(order);
  const grained = times.find(({ granularity }) => granularity);
  const usual: [string, Order][] = grained
    ? [[grained.path, 'asc']]
    : measures.slice(0, 1).map(({ path }) => [path, 'desc']);
  const steps = asked.length > 0 ? asked : usual;
  return [...data].sort((a, b) => {
    for (const [path, direction] of steps) {
      const difference = compare(a[path], b[path]);
      if (difference !== 0) return direction === 'desc' ? -difference : difference;
    }
    return 0;
  });
}

/**
 * The short title drops the first word, so "Alarms Created" becomes "Created".
 */
const described = (members: { path: string; title: string; type: string }[]) =>
  Object.fromEntries(
    members.map(({ path, title, type }) => [path, { title, shortTitle: title.replace(/^\S+ /, ''), type }]),
  );

const annotationOf = ({ measures, dimensions, times }: Question) => ({
  measures: described(measures.map(({ path, is }) => ({ path, title: is.title, type: 'number' }))),
  dimensions: described(dimensions.map(({ path, is }) => ({ path, ...is }))),
  segments: {},
  timeDimensions: described(
    times.flatMap(({ path, granularity, is }) => [
      { path, ...is },
      ...(granularity ? [{ path: `${path}.${granularity}`, ...is }] : []),
    ]),
  ),
});

export function answerQuery(cubes: Cubes, slug: string, query: Query, nowMs: number) {
  const question = read(cubes, query, nowMs);
  // Any member will do, since `read` has made sure that there is at least one and that all share
  // one table.
  const { cube } = [...question.measures, ...question.dimensions, ...question.times][0]!;
  const rows = cube.rows(slug).filter(isAsked(cubes, query, question));
  // Replaces a period given in words, like "last 30 days", by its actual start and end in the
  // query that goes back with the answer.
  const timeDimensions = question.times.map(({ path, granularity, period }) => ({
    dimension: path,
    granularity,
    dateRange: period?.map(time => timeText(time, question.ahead)),
  }));
  return {
    query: { measures: [], dimensions: [], ...query, timeDimensions },
    data: sorted(measured(rows, question), query, question).slice(0, query.limit ?? 10_000),
    annotation: annotationOf(question),
  };
}
