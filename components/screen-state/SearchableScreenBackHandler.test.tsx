import { render } from '@testing-library/react-native';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { SearchableScreenBackHandler } from './SearchableScreenBackHandler';

const pressBack = () => (window as unknown as { phoneBack: () => boolean }).phoneBack();

test('back closes the search first, then leaves the screen', () => {
  const close = jest.fn();
  const goBack = jest.fn();
  const own = jest.fn();
  const given = { onSearchClearPress: close, navigation: { goBack } };
  const { rerender } = render(<SearchableScreenBackHandler {...given} isSearchBarOpen />);
  expect(pressBack()).toBe(true);
  expect([close.mock.calls.length, goBack.mock.calls.length]).toEqual([1, 0]);

  rerender(<SearchableScreenBackHandler {...given} isSearchBarOpen={false} />);
  expect(pressBack()).toBe(true);
  expect(goBack).toHaveBeenCalledTimes(1);

  rerender(<SearchableScreenBackHandler {...given} isSearchBarOpen={false} onBackAction={own} />);
  pressBack();
  expect([own.mock.calls.length, goBack.mock.calls.length]).toEqual([1, 1]);
});

test('a screen without a way back keeps the key and tells the crash reporter', () => {
  const notify = jest.spyOn(VTBugsnag, 'notify').mockImplementation(() => {});
  const { unmount } = render(<SearchableScreenBackHandler isSearchBarOpen={false} onSearchClearPress={jest.fn()} />);
  expect(pressBack()).toBe(true);
  expect(notify).toHaveBeenCalledWith('no back action specified in SearchableScreenBackHandler!');
  unmount();
  expect(pressBack()).toBe(false);
});
