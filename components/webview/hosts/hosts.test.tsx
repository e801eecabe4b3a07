import { act, screen } from '@testing-library/react-native';
import { ScrollView, View } from 'react-native';
import { openInAppWebBrowser } from '@/core/phone/browser';
import { renderInApp } from '@/test/render';
import { NewBridgeWebView, type NewBridgeWebViewProps, type PageViewProps } from './NewBridgeWebView';

jest.mock('@/core/phone/browser');

const Webview = jest.fn((_props: PageViewProps) => <View testID="PAGE" />);
/** What the host last handed to its web view. */
const given = () => Webview.mock.lastCall![0];

const open = (props: Partial<NewBridgeWebViewProps> = {}) =>
  renderInApp(<NewBridgeWebView errorId="Dashboard charts" Webview={Webview} {...props} />);
// The web view itself scrolls by its own means.
const isCovered = (drawn: ReturnType<typeof open>) => drawn.UNSAFE_queryByType(ScrollView) !== null;

beforeEach(() => jest.useFakeTimers());

test('the cover goes half a second after the last of several load ends', () => {
  const drawn = open();
  for (let end = 0; end < 3; end += 1) {
    act(() => given().onLoadEnd?.());
    act(() => jest.advanceTimersByTime(200));
  }
  act(() => jest.advanceTimersByTime(299));
  expect(isCovered(drawn)).toBe(true);
  act(() => jest.advanceTimersByTime(1));
  expect(isCovered(drawn)).toBe(false);
});

test.each([{ initialIsWVLoaded: true }, { hideLoadingSpinner: true }])('no cover with %j', props =>
  expect(isCovered(open(props))).toBe(false),
);

test.each([
  ['without a list every page stays', undefined, 'https://maps.example.test/x', true],
  [
    'a listed beginning leaves for the in-app browser',
    ['https://maps.example.test/'],
    'https://maps.example.test/x',
    false,
  ],
  ['others stay', ['https://maps.example.test/'], 'https://other.example.test/', true],
])('%s', (_what, redirectionURLsToOpenInInAppBrowser, url, stays) => {
  jest.mocked(openInAppWebBrowser).mockReset().mockResolvedValue();
  open({ redirectionURLsToOpenInInAppBrowser });
  given().onLeave?.(url);
  expect(jest.mocked(openInAppWebBrowser).mock.calls).toEqual(stays ? [] : [[url]]);
});

test('a failed load is shown by its name, and the web view stays', () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const drawn = open();
  act(() => given().onError?.({ nativeEvent: { code: -2, description: 'gone', domain: 'x' } }));
  expect(drawn.dispatched).toEqual([
    expect.objectContaining({
      payload: expect.objectContaining({ title: 'Error loading Dashboard charts', isDismissible: true }),
    }),
  ]);
  expect(screen.getByTestId('PAGE')).toBeTruthy();
});
