import { getUpdatedTimeLineData, getUpdatedTimeLineVisibility } from './timeLineData';

test('a connector starts where the step before it lies', () => {
  const first = getUpdatedTimeLineData([], 0, 10, true);
  expect(getUpdatedTimeLineData(first, 1, 80, false)).toEqual([
    { y1: 0, y2: 10, isVisible: true },
    { y1: 10, y2: 80, isVisible: false },
  ]);
  expect(first).toHaveLength(1);
});

test('a step laid out before the one above it starts at the top, and visibility outlasts later layouts', () => {
  const early = getUpdatedTimeLineData(getUpdatedTimeLineVisibility([], 2, true), 2, 50, false);
  expect(early[2]).toEqual({ y1: 0, y2: 50, isVisible: true });
  expect(getUpdatedTimeLineVisibility(early, 2, false)[2]).toEqual({ y1: 0, y2: 50, isVisible: false });
  expect(early[2]?.isVisible).toBe(true);
});
