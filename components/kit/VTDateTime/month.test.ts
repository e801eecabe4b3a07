import { isDayWithin, isMonthWithin, movedMonth, weeksOf } from './month';

const days = (year: number, month: number) =>
  weeksOf({ year, month }).map(week => week.map(day => day?.getDate() ?? 0));

test('a month that ends on a Saturday fills its weeks; one that starts then needs six', () => {
  expect(days(2026, 1)).toEqual([
    [1, 2, 3, 4, 5, 6, 7],
    [8, 9, 10, 11, 12, 13, 14],
    [15, 16, 17, 18, 19, 20, 21],
    [22, 23, 24, 25, 26, 27, 28],
  ]);
  expect(days(2026, 7).at(0)).toEqual([0, 0, 0, 0, 0, 0, 1]);
  expect(days(2026, 7).at(-1)).toEqual([30, 31, 0, 0, 0, 0, 0]);
});

test('months turn over the year, and only those with an allowed day are offered', () => {
  expect(movedMonth({ year: 2026, month: 0 }, -1)).toEqual({ year: 2025, month: 11 });
  const min = new Date(2026, 0, 31, 23, 59);
  const max = new Date(2026, 2, 1);
  expect([-1, 0, 1, 2, 3].map(by => isMonthWithin(movedMonth({ year: 2026, month: 0 }, by), min, max))).toEqual([
    false,
    true,
    true,
    true,
    false,
  ]);
  expect(
    [new Date(2026, 0, 30), new Date(2026, 0, 31), new Date(2026, 2, 1), new Date(2026, 2, 2)].map(day =>
      isDayWithin(day, min, max),
    ),
  ).toEqual([false, true, true, false]);
});
