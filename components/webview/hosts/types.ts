import type { Ref } from 'react';
import type { HtmlFrameHandle, HtmlFrameProps } from '../frame/types';

/** What both hosts take. A change of most of these reaches the web view only with its next redraw. */
export interface WebViewHostProps extends Pick<
  HtmlFrameProps,
  | 'onMessage'
  | 'onLoadStart'
  | 'onScroll'
  | 'scrollEnabled'
  | 'nestedScrollEnabled'
  | 'bounces'
  | 'showsHorizontalScrollIndicator'
  | 'showsVerticalScrollIndicator'
  | 'containerStyle'
> {
  /** Names the page in the error report and the error dialog. */
  errorId: string;
  webviewRef?: Ref<HtmlFrameHandle>;
  /** A new value replaces the web view, which loads its page afresh. */
  webViewKey?: string | number;
  hideLoadingSpinner?: boolean;
  skipWebviewVersionCheck?: boolean;
  /** Addresses that begin so open in the in-app browser instead of the web view. */
  redirectionURLsToOpenInInAppBrowser?: readonly string[];
}
