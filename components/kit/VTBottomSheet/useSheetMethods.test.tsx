import { act, renderHook } from '@testing-library/react-native';
import { createRef } from 'react';
import { notePress, useCoveredPlace } from '@/components/kit/VTModal/secondPress';
import type { SheetMethods } from './types';
import { useSheetMethods } from './useSheetMethods';

/** A sheet whose library counts what it was asked and moves when the test says so. */
const openHook = () => {
  const owner = createRef<SheetMethods>();
  const told: number[] = [];
  const { result, unmount } = renderHook(() => useSheetMethods(owner, index => void told.push(index)));
  const asked: string[] = [];
  const note = (name: string) => () => void asked.push(name);
  Object.assign(result.current.sheet, {
    current: { snapToIndex: note('snap'), close: note('close'), forceClose: note('forceClose') },
  });
  return { asked, told, owner: owner.current!, unmount, ...result.current };
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a sheet that the library forgot to raise is asked for again until it moves', () => {
  const { asked, owner, slide } = openHook();
  owner.snapToIndex(0);
  jest.advanceTimersByTime(120);
  expect(asked).toEqual(['snap', 'snap', 'snap']);
  slide(0);
  jest.advanceTimersByTime(1000);
  expect(asked).toHaveLength(3);
});

test('one that was closed meanwhile, or is gone, is not raised late', () => {
  const closed = openHook();
  closed.owner.snapToIndex(0);
  closed.owner.close();
  const gone = openHook();
  gone.owner.snapToIndex(0);
  gone.unmount();
  jest.advanceTimersByTime(1000);
  expect([closed.asked, closed.told, gone.asked]).toEqual([['snap'], [-1], ['snap']]);
});

test('a sheet on its way down is raised again, one that is up is asked once', () => {
  const { asked, owner, slide, settle } = openHook();
  settle(0);
  owner.snapToIndex(0);
  jest.advanceTimersByTime(1000);
  expect(asked).toEqual(['snap']);
  slide(-1);
  owner.snapToIndex(0);
  jest.advanceTimersByTime(60);
  expect(asked).toEqual(['snap', 'snap', 'snap']);
});

test('one that is left on its way up counts as down, though the library only says that it has closed', () => {
  const { asked, told, owner, slide, end } = openHook();
  owner.snapToIndex(0);
  slide(0);
  owner.forceClose();
  end();
  expect([asked, told]).toEqual([['snap', 'forceClose'], [-1]]);
  owner.snapToIndex(0);
  expect(asked.at(-1)).toBe('snap');
});

test('one that begins to rise after it was closed goes down again', () => {
  const { asked, owner, slide } = openHook();
  owner.snapToIndex(0);
  owner.close();
  slide(0);
  expect(asked).toEqual(['snap', 'close']);
});

test('the end of its last way down does not close a sheet that was opened again meanwhile', () => {
  const { asked, told, owner, slide, settle, end } = openHook();
  owner.snapToIndex(0);
  slide(0);
  settle(0);
  owner.forceClose();
  slide(-1);
  owner.snapToIndex(0);
  settle(-1);
  end();
  jest.advanceTimersByTime(60);
  expect([told, asked.at(-1)]).toEqual([[0], 'snap']);
});

test('a second press on a row that has closed the sheet meets no other row', () => {
  const { owner, slide, settle } = openHook();
  slide(0);
  settle(0);
  const { result } = renderHook(useCoveredPlace);
  notePress(100, 500);
  act(() => owner.close());
  expect(result.current).toEqual({ left: 60, top: 460 });
  act(() => jest.advanceTimersByTime(300));
  expect(result.current).toBeUndefined();
});
