import { act, render, screen } from '@testing-library/react-native';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTCollapsible } from './VTCollapsible';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const card = (isOpen: boolean) => (
  <VTCollapsible isOpen={isOpen}>
    <VTText>Body</VTText>
  </VTCollapsible>
);
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const isDrawn = () => screen.queryByText('Body') !== null;

test('a body that is open from the start is there, and stays until it has folded away', () => {
  const { rerender } = render(card(true));
  expect(isDrawn()).toBe(true);
  rerender(card(false));
  wait(100);
  expect(isDrawn()).toBe(true);
  wait(400);
  expect(isDrawn()).toBe(false);
});

test('a body that is opened again while it folds away stays', () => {
  const { rerender } = render(card(true));
  rerender(card(false));
  wait(100);
  rerender(card(true));
  wait(1000);
  expect(isDrawn()).toBe(true);
});
