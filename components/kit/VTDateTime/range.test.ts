import { startEditing, withGiven } from './editedRange';
import { isTooLong, limitsOf, RangeEnd, withDay } from './range';

const at = (day: number, hour: number, minute = 0) => new Date(2026, 4, day, hour, minute);
const limits = { min: new Date(2020, 0, 1), max: at(20, 18) };
const range = { from: at(10, 9, 5), to: at(12, 8) };
const { FROM, TO } = RangeEnd;

test.each<[string, RangeEnd, Date, Date]>([
  ['keeps the time of day', FROM, at(11, 0), at(11, 9, 5)],
  ['From would pass To: a minute before it', FROM, at(12, 0), at(12, 7, 59)],
  ['To would pass From: a minute after it', TO, at(10, 0), at(10, 9, 6)],
  ['stays within the latest allowed time', TO, at(20, 0), at(20, 8)],
])('a picked day %s', (_rule, end, day, expected) => {
  const next = withDay(range, end, day, limits);
  expect(end === FROM ? next.from : next.to).toEqual(expected);
  expect(end === FROM ? next.to : next.from).toBe(end === FROM ? range.to : range.from);
});

test('both ends at the same moment count as crossing', () => {
  expect(withDay({ from: at(10, 8), to: at(12, 8) }, FROM, at(12, 0), limits).from).toEqual(at(12, 7, 59));
  expect(withDay({ from: at(10, 8), to: at(12, 8) }, TO, at(10, 0), limits).to).toEqual(at(10, 8, 1));
});

test('a day whose time of day is still to come is cut at the latest allowed time', () => {
  expect(withDay({ ...range, to: at(12, 23) }, TO, at(20, 0), limits).to).toEqual(limits.max);
});

test('each end is offered up to a minute beside the other', () => {
  expect(limitsOf(FROM, { from: at(10, 23, 59), to: at(11, 0) }, limits)).toEqual({
    min: limits.min,
    max: at(10, 23, 59),
  });
  expect(limitsOf(TO, range, limits)).toEqual({ min: at(10, 9, 6), max: limits.max });
});

test.each([
  [0, 60_000, false],
  [1000, 60_000, true],
  // Both ends count in whole seconds.
  [999, 60_000, false],
  [1000, 0, false],
  [1000, undefined, false],
])('%i ms more than a minute with at most %s ms', (more, longest, expected) => {
  expect(isTooLong({ from: at(1, 0), to: new Date(at(1, 0, 1).getTime() + more) }, longest)).toBe(expected);
});

test.each([
  ['forward', new Date(2026, 2, 1, 9), new Date(2026, 2, 31, 9)],
  ['back', new Date(2026, 9, 1, 9), new Date(2026, 9, 31, 9)],
])('thirty days are no longer than that when the clocks are put %s', (_way, from, to) => {
  const longest = 30 * 86_400_000;
  expect(isTooLong({ from, to }, longest)).toBe(false);
  expect(isTooLong({ from, to: new Date(from.getTime() + longest) }, longest)).toBe(false);
  expect(isTooLong({ from, to: new Date(to.getTime() + 2 * 3_600_000) }, longest)).toBe(true);
});

test('new date objects for the same times leave an edit alone; another time replaces its end', () => {
  const edited = { ...startEditing(range), working: { ...range, from: at(1, 1) } };
  expect(withGiven(edited, { from: new Date(range.from), to: new Date(range.to) })).toBe(edited);
  const next = withGiven(edited, { from: range.from, to: at(15, 0) });
  expect(next.working).toEqual({ from: at(1, 1), to: at(15, 0) });
  expect(next.committed).toEqual({ from: range.from, to: at(15, 0) });
});
