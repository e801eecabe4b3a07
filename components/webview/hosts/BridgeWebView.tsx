import { memo } from 'react';
import { deepEqual } from '@/core/utils/deep';
import { HtmlFrame } from '../frame/HtmlFrame';
import type { HtmlFrameProps } from '../frame/types';
import type { WebViewHostProps } from './types';
import { useWebViewOptions } from './useWebViewOptions';
import { WebViewLoadingView } from './WebViewLoadingView';

interface BridgeWebViewProps extends WebViewHostProps {
  /** The HTML text to show. */
  webviewAppToDisplay: string;
  /** Owned by the caller; the loading cover shows until it is true. */
  isWVLoaded?: boolean;
  onLoadEnd?: HtmlFrameProps['onLoadEnd'];
}

const Host = (props: BridgeWebViewProps) => {
  const options = useWebViewOptions(props);
  return (
    <>
      <HtmlFrame key={props.webViewKey} {...options} html={props.webviewAppToDisplay} onLoadEnd={props.onLoadEnd} />
      {!props.hideLoadingSpinner && <WebViewLoadingView isWVLoaded={props.isWVLoaded} />}
    </>
  );
};

// Redrawing a web view is costly, so only what must reach it at once redraws it.
export const BridgeWebView = memo(
  Host,
  (before, after) =>
    before.isWVLoaded === after.isWVLoaded &&
    before.webViewKey === after.webViewKey &&
    before.scrollEnabled === after.scrollEnabled &&
    deepEqual(before.onLoadEnd, after.onLoadEnd) &&
    deepEqual(before.onLoadStart, after.onLoadStart),
);
