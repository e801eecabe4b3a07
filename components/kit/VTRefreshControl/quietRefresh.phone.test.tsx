import { act, render, screen } from '@testing-library/react-native';
import { Platform, RefreshControl } from 'react-native';
import { VTRefreshControl } from './VTRefreshControl';

const control = () => screen.UNSAFE_getByType(RefreshControl);

it('turns for a refresh that was pulled; a quiet one turns nothing on iPhones, where the list would move', () => {
  const draw = (isRefreshing: boolean) => <VTRefreshControl refreshing={isRefreshing} onRefresh={() => {}} />;
  render(draw(false));
  const show = (isRefreshing: boolean) => {
    screen.rerender(draw(isRefreshing));
    return control().props.refreshing;
  };
  expect(show(true)).toBe(Platform.OS === 'android');
  expect(show(false)).toBe(false);
  act(() => void control().props.onRefresh());
  expect(show(true)).toBe(true);
  expect(show(false)).toBe(false);
  expect(show(true)).toBe(Platform.OS === 'android');
});
