import { type ComponentType, memo, useEffect, useRef, useState } from 'react';
import { deepEqual } from '@/core/utils/deep';
import type { HtmlFrameProps } from '../frame/types';
import type { WebViewHostProps } from './types';
import { useWebViewOptions } from './useWebViewOptions';
import { WebViewLoadingView } from './WebViewLoadingView';

export type PageViewProps = Omit<HtmlFrameProps, 'html'>;

export interface NewBridgeWebViewProps extends WebViewHostProps {
  /** A web view that shows one feature's page and is linked to its shared state. */
  Webview: ComponentType<PageViewProps>;
  /** True shows the page from the start, without a loading cover. */
  initialIsWVLoaded?: boolean;
}

const settleMs = 500;

// A page may end loading several times; it counts as loaded once it has been quiet for a moment.
const useLoadedFlag = (initial: boolean) => {
  const [isLoaded, setLoaded] = useState(initial);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const onLoadEnd = () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setLoaded(true), settleMs);
  };
  return { isLoaded, onLoadEnd };
};

const Host = (props: NewBridgeWebViewProps) => {
  const options = useWebViewOptions(props);
  const { isLoaded, onLoadEnd } = useLoadedFlag(props.initialIsWVLoaded ?? false);
  const { Webview } = props;
  return (
    <>
      <Webview key={props.webViewKey} {...options} onLoadEnd={onLoadEnd} />
      {!props.hideLoadingSpinner && <WebViewLoadingView isWVLoaded={isLoaded} />}
    </>
  );
};

// Redrawing a web view is costly, so only what must reach it at once redraws it.
export const NewBridgeWebView = memo(
  Host,
  (before, after) =>
    before.webViewKey === after.webViewKey &&
    before.scrollEnabled === after.scrollEnabled &&
    deepEqual(before.onLoadStart, after.onLoadStart) &&
    deepEqual(before.containerStyle, after.containerStyle),
);
