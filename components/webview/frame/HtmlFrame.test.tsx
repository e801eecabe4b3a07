import { act, render } from '@testing-library/react-native';
import { useEffect } from 'react';
import { HtmlFrame } from './HtmlFrame.native';

interface Given {
  onContentProcessDidTerminate: () => void;
  onShouldStartLoadWithRequest: (request: { url: string; isTopFrame?: boolean }) => boolean;
  source: unknown;
}

const mockOpened = jest.fn();
const mockDrawn = jest.fn();
const MockView = (given: Given) => {
  useEffect(() => void mockOpened(), []);
  mockDrawn(given);
  return null;
};
jest.mock('react-native-webview', () => ({ WebView: (given: Given) => <MockView {...given} /> }));

const given = () => mockDrawn.mock.lastCall![0] as Given;

test('a page that the phone has ended opens again, but not for ever', () => {
  render(<HtmlFrame html="<p>" />);
  for (let end = 0; end < 9; end += 1) act(() => given().onContentProcessDidTerminate());
  expect(mockOpened).toHaveBeenCalledTimes(4);
});

test('a page that stays open for days opens again after each night', () => {
  jest.useFakeTimers();
  render(<HtmlFrame html="<p>" />);
  mockOpened.mockClear();
  for (let night = 0; night < 9; night += 1) {
    jest.advanceTimersByTime(8 * 3_600_000);
    act(() => given().onContentProcessDidTerminate());
  }
  expect(mockOpened).toHaveBeenCalledTimes(9);
  jest.useRealTimers();
});

test('the frame loads nothing but its page, and tells where a link would lead', () => {
  const onLeave = jest.fn();
  render(<HtmlFrame html="<p>" onLeave={onLeave} />);
  const mayLoad = (url: string, isTopFrame?: boolean) => given().onShouldStartLoadWithRequest({ url, isTopFrame });
  expect(mayLoad('about:blank')).toBe(true);
  expect([mayLoad('https://ios.test/', true), mayLoad('https://android.test/')]).toEqual([false, false]);
  expect(mayLoad('https://ads.test/', false)).toBe(false);
  expect(onLeave.mock.calls).toEqual([['https://ios.test/'], ['https://android.test/']]);
});
