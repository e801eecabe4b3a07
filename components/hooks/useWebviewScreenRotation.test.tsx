/*
 * Checks the rotation hook against recorded calls to the phone: `turns` lists the orientation
 * locks, `turnWindow` changes the window's size and `pressBack` plays the back key. Auto-rotation
 * is disabled in each test, so turns come from `rotate`, from the back key or from leaving the
 * screen, not from motion samples. The records are emptied before each test, since they are shared
 * by the whole module.
 */
import { act, render, renderHook } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Dimensions } from 'react-native';
import * as metrics from '@/components/theme/metrics';
import { phoneRecords } from '@/core/phone/records';
import { coveredScreen } from '@/test/coveredScreen';
import { orientationTransitionWaitTime, useWebviewScreenRotation } from './useWebviewScreenRotation';

const pressBack = () => act(async () => void (globalThis as { phoneBack?: () => boolean }).phoneBack?.());
const turns = () =>
  phoneRecords.filter(({ service, call }) => service === 'orientation' && call === 'lock').map(({ args }) => args[0]);
const turnWindow = (width: number, height: number) =>
  act(() =>
    Dimensions.set({
      window: { width, height, scale: 2, fontScale: 1 },
      screen: { width, height, scale: 2, fontScale: 1 },
    }),
  );

beforeEach(() => {
  phoneRecords.length = 0;
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
  // This also puts back `isTablet`, which one test replaces.
  jest.restoreAllMocks();
});

test('back leaves an upright chart screen, and turns one in landscape upright first', async () => {
  turnWindow(400, 800);
  const leave = jest.fn();
  const { unmount } = renderHook(() => useWebviewScreenRotation(leave, true));
  await pressBack();
  expect(leave).toHaveBeenCalledTimes(1);
  expect(turns()).toEqual([]);

  turnWindow(800, 400);
  // At 800 by 400 the press is spent on the turn, so `leave` stays at its one call.
  await pressBack();
  expect(leave).toHaveBeenCalledTimes(1);
  expect(turns().length).toBeGreaterThan(0);

  phoneRecords.length = 0;
  unmount();
  // The clean-up in `useUprightElsewhere` locks portrait. With the records emptied just before, it
  // is the only turn in the list.
  expect(turns()).toEqual(['portrait']);
  await pressBack();
  expect(leave).toHaveBeenCalledTimes(1);
});

test('back leaves a chart on a tablet, however it is held', async () => {
  jest.replaceProperty(metrics, 'isTablet', true);
  // This is landscape, which on a phone would cost a press for the turn. The back handler asks for
  // the tablet first and leaves at once.
  turnWindow(1280, 800);
  const leave = jest.fn();
  renderHook(() => useWebviewScreenRotation(leave, true));
  await pressBack();
  expect(leave).toHaveBeenCalledTimes(1);
  expect(turns()).toEqual([]);
});

test('a phone on its side turns upright when another screen covers the chart', async () => {
  turnWindow(400, 800);
  let paddings: object = {};
  const Chart = () => {
    const { rotate, getLandscapePadding } = useWebviewScreenRotation(jest.fn(), true);
    useEffect(() => void rotate(), [rotate]);
    // Without a dependency list this runs after each drawing, so `paddings` holds what the latest
    // one gave.
    useEffect(() => {
      paddings = getLandscapePadding(44, 30);
    });
    return null;
  };
  const { screen, show } = coveredScreen(<Chart />);
  render(screen);
  // It asks how the phone lies before it turns it.
  await act(async () => undefined);
  turnWindow(800, 400);
  expect(turns().at(-1)).toBe('landscapeLeft');
  expect(paddings).toEqual({ paddingLeft: 44, paddingRight: 10 });
  // Covering the screen also sets the hook's own orientation back to portrait, which is why the
  // paddings are empty when it shows again.
  show(false);
  expect(turns().at(-1)).toBe('portrait');
  turnWindow(400, 800);
  show(true);
  expect(paddings).toEqual({});
});

test('the overlay hides the screen while it turns, and the notch side gets the inset', async () => {
  turnWindow(400, 800);
  const { result } = renderHook(() => useWebviewScreenRotation(jest.fn(), true));
  expect(result.current.getLandscapePadding(44, 30)).toEqual({});
  await act(async () => result.current.rotate());
  expect(result.current.orientationChangeOverlayRenderer()).not.toBeNull();
  // The window is still 400 by 800 here: the padding follows the orientation that was asked for,
  // not the window's size.
  expect(result.current.getLandscapePadding(44, 30)).toEqual({ paddingLeft: 44, paddingRight: 10 });
  act(() => jest.advanceTimersByTime(orientationTransitionWaitTime + 10));
  expect(result.current.orientationChangeOverlayRenderer()).toBeNull();
});
