import { letGoOfPull, safeScrollTo } from './scroll';
import { twoDPositionMetaTo1D } from './tiles';

it('scrolls whatever view there is, and nothing when it has gone', () => {
  const list = { scrollToIndex: jest.fn(), scrollToOffset: jest.fn(), scrollToEnd: jest.fn() };
  safeScrollTo({ current: list }, { toOffset: 4 });
  safeScrollTo({ current: list }, { toOffset: 0 });
  safeScrollTo({ current: list }, { toEnd: true });
  expect(list.scrollToIndex).toHaveBeenCalledWith({ index: 4, animated: true });
  expect(list.scrollToOffset).toHaveBeenCalledWith({ offset: 0, animated: true });
  expect(list.scrollToEnd).toHaveBeenCalledTimes(1);
  const view = { scrollTo: jest.fn() };
  safeScrollTo({ current: view }, { toTop: true, toTopY: 30 });
  expect(view.scrollTo).toHaveBeenCalledWith({ y: 30, animated: true });
  expect(() => safeScrollTo({ current: null }, { toEnd: true })).not.toThrow();
});

it('reads tiles row by row', () => {
  const at = (x: number, y: number) => ({ x, y, width: 2 });
  const tiles = [at(1, 1), at(0, 0), at(0, 1), at(1, 0)];
  expect(twoDPositionMetaTo1D(tiles, tile => tile)).toEqual([at(0, 0), at(1, 0), at(0, 1), at(1, 1)]);
});

test.each([
  ['a list that is still pulled down goes back to its top', -60, [0]],
  ['one that was scrolled on stays', 400, []],
])('after a refresh %s', (_, offset, expected) => {
  const places: number[] = [];
  letGoOfPull({
    current: {
      getAbsoluteLastScrollOffset: () => offset,
      scrollToOffset: (target: { offset: number }) => places.push(target.offset),
    },
  });
  expect(places).toEqual(expected);
});
