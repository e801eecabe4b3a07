import { act, render } from '@testing-library/react-native';
import { VTCollapsible } from '@/components/kit/VTCollapsible/VTCollapsible';
import { PostSplashScreenLoader } from './PostSplashScreenLoader';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('tells that it looks for a session only when that takes a while', () => {
  const loader = render(<PostSplashScreenLoader showConfigLoader />);
  const isClosed = () => !loader.UNSAFE_getByType(VTCollapsible).props.isOpen;
  const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
  pass(40);
  loader.rerender(<PostSplashScreenLoader />);
  pass(100);
  expect(isClosed()).toBe(true);
  loader.rerender(<PostSplashScreenLoader showConfigLoader />);
  pass(60);
  expect(isClosed()).toBe(false);
  loader.rerender(<PostSplashScreenLoader />);
  expect(isClosed()).toBe(true);
});
