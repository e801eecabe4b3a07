/*
 * Opens the drawer in a 400 by 900 window, turns to 900 by 400 and back, and expects it closed.
 * Each turn has its own act, so the hook renders in between.
 */
import { act, renderHook } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { useSettingsDrawer } from './useSettingsDrawer';

const turn = (width: number, height: number) =>
  act(() => Dimensions.set({ window: { width, height, scale: 1, fontScale: 1 } }));

it('stays closed when the screen is turned and turned back', () => {
  turn(400, 900);
  const { result } = renderHook(useSettingsDrawer);
  act(() => result.current.drawer.open());
  expect(result.current.drawer.isOpen).toBe(true);
  turn(900, 400);
  turn(400, 900);
  expect(result.current.drawer.isOpen).toBe(false);
});
