import { act, render } from '@testing-library/react-native';
import { useEffect } from 'react';
import { HtmlFrame } from './HtmlFrame.native';

interface Given {
  onContentProcessDidTerminate: () => void;
  onShouldStartLoadWithRequest: (request: { url: string }) => boolean;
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

test('the app is asked before the page goes elsewhere', () => {
  render(<HtmlFrame html="<p>" mayOpen={url => !url.includes('maps')} />);
  expect(['https://maps.test/', 'about:blank'].map(url => given().onShouldStartLoadWithRequest({ url }))).toEqual([
    false,
    true,
  ]);
});
