import { renderHook } from '@testing-library/react-native';
import { createRef } from 'react';
import type { SheetMethods } from './types';
import { useSheetMethods } from './useSheetMethods';

/** A sheet whose library counts what it was asked and moves when the test says so. */
const openHook = () => {
  const owner = createRef<SheetMethods>();
  const { result, unmount } = renderHook(() => useSheetMethods(owner));
  const asked: string[] = [];
  const note = (name: string) => () => void asked.push(name);
  Object.assign(result.current.sheet, {
    current: { snapToIndex: note('snap'), close: note('close'), forceClose: note('forceClose') },
  });
  return { asked, owner: owner.current!, unmount, ...result.current };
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
  expect([closed.asked, gone.asked]).toEqual([['snap', 'close'], ['snap']]);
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
