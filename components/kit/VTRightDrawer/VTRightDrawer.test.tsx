import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { TextInput } from 'react-native';
import { VTRightDrawer } from './VTRightDrawer';

// A test has no animation thread: the slide is followed frame by frame.
jest.mock('@/components/theme/animation', () => ({ hasAnimationThread: false }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const backdrop = () => screen.queryByTestId('RIGHT_DRAWER_BACKDROP');
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const drawer = (isVisible: boolean, onClose: () => void, isDismissible = true) => (
  <VTRightDrawer isVisible={isVisible} onClose={onClose} isDismissible={isDismissible}>
    <TextInput testID="LIMIT" />
  </VTRightDrawer>
);

test('the backdrop stays until the slide out has ended, the content for ever', () => {
  const { rerender } = render(drawer(false, jest.fn()));
  expect(backdrop()).toBeNull();
  rerender(drawer(true, jest.fn()));
  pass(400);
  rerender(drawer(false, jest.fn()));
  pass(100);
  expect(backdrop()).not.toBeNull();
  pass(400);
  expect(backdrop()).toBeNull();
  expect(screen.getByTestId('LIMIT', { includeHiddenElements: true })).toBeTruthy();
});

test.each([
  [true, 1],
  [false, 0],
])('a press beside a drawer that may be dismissed (%s) closes it %s times', (isDismissible, times) => {
  const onClose = jest.fn();
  render(drawer(true, onClose, isDismissible));
  fireEvent.press(backdrop()!);
  expect(onClose).toHaveBeenCalledTimes(times);
});
