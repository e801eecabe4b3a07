import { act } from '@testing-library/react-native';
import type { ScrollViewInstance } from 'react-native';
import { renderInApp } from '@/test/render';
import { closeKeyboard, openKeyboard } from '@/test/touch';
import { useChartPaging } from './useChartPaging';

it('scrolls to the settings below the charts, of which one is being filled in, once the keyboard is open', async () => {
  const scrollToEnd = jest.fn();
  const list = { current: { scrollTo: () => {}, scrollToEnd } as unknown as ScrollViewInstance };
  const Charts = () => {
    useChartPaging(list);
    return null;
  };
  jest.useFakeTimers();
  renderInApp(<Charts />);
  openKeyboard();
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(scrollToEnd).toHaveBeenCalledTimes(1);
  closeKeyboard();
});
