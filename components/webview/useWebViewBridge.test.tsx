/*
 * Runs the hook's web view against a mocked native one and checks that the link between app and
 * page outlives a suspended screen. What the app posts is gathered in one list, and the mock hands
 * out its message handler so that a test component can speak as the page. The order of the
 * siblings in the rendered tree is part of the test.
 */
import { act } from '@testing-library/react-native';
import { type Ref, Suspense, use, useImperativeHandle, useLayoutEffect, useState } from 'react';
import { renderInApp } from '@/test/render';
import { createAppBridge } from './bridge/appBridge';
import { useWebViewBridge } from './useWebViewBridge';

interface Given {
  ref: Ref<object>;
  onMessage: (event: { nativeEvent: { data: string } }) => void;
}

/**
 * Names begin with "mock" because Jest lifts jest.mock above the declarations and lets its
 * factories refer to such outer names.
 */
const mockHeard: string[] = [];
const mockPage: { tell?: Given['onMessage'] } = {};
const MockWebView = ({ ref, onMessage }: Given) => {
  useImperativeHandle(ref, () => ({ postMessage: (text: string) => mockHeard.push(text) }), []);
  // Without a dependency list, so the page speaks to the handler of the latest render.
  useLayoutEffect(() => void Object.assign(mockPage, { tell: onMessage }));
  return null;
};
jest.mock('react-native-webview', () => ({ WebView: (given: Given) => <MockWebView {...given} /> }));
jest.mock('@/components/webview/generated/chartPages', () => ({ bridgePageHtml: () => '<p>' }));

const bridge = createAppBridge(() => ({ feature: 'waterfall', unit: 'Hz' }));

const Chart = () => {
  const { WebViewWithBridge } = useWebViewBridge({ appBridge: bridge });
  return <WebViewWithBridge errorId="Chart" />;
};

/** What a quick page says as soon as it is there, and never again. */
const greetings = ['{"hello":true}'];
/**
 * Has to stand after Chart: layout effects of siblings run in order, so the handler is there by
 * then. The splice empties the list, so nothing is said again when the effect reruns on waking.
 */
const Greeting = () => {
  useLayoutEffect(() => greetings.splice(0).forEach(data => mockPage.tell?.({ nativeEvent: { data } })), []);
  return null;
};

const screen: { fallAsleep?: (isAsleep: boolean) => void } = {};
/**
 * Never settles, so a component that uses it stays suspended until its state changes.
 */
const never = new Promise<never>(() => undefined);
/**
 * Suspending here hides its siblings too. React then undoes their layout effects and runs them
 * again on waking, while insertion effects stay.
 */
const Sleeper = () => {
  const [isAsleep, fallAsleep] = useState(false);
  useLayoutEffect(() => void Object.assign(screen, { fallAsleep }), []);
  if (isAsleep) use(never);
  return null;
};

it('a page that greets at once is answered, and goes on hearing after its screen has slept', async () => {
  renderInApp(
    <Suspense>
      <Sleeper />
      <Chart />
      <Greeting />
    </Suspense>,
  );
  // The single message is the answer to the greeting; it would be missing if the link were made
  // too late.
  expect(mockHeard).toHaveLength(1);
  await act(async () => screen.fallAsleep?.(true));
  await act(async () => screen.fallAsleep?.(false));
  // Changed after the waking, so this reaches the page only if the link still stands.
  act(() => bridge.setState({ unit: 'CPM' }));
  expect(mockHeard.at(-1)).toContain('CPM');
});
