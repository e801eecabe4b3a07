import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface FrameMessage {
  nativeEvent: { data: string };
}

export interface FrameError {
  nativeEvent: { domain?: string; code: number; description: string };
}

export interface FrameScroll {
  nativeEvent: { contentOffset: { x: number; y: number } };
}

export interface HtmlFrameHandle {
  /** Reaches the page as a "message" event. */
  postMessage: (text: string) => void;
  injectJavaScript: (script: string) => void;
  reload: () => void;
}

/** One HTML text in a web view of its own: the phone's, or a closed-off frame in the browser. */
export interface HtmlFrameProps {
  ref?: Ref<HtmlFrameHandle>;
  html: string;
  onMessage?: (event: FrameMessage) => void;
  onLoadStart?: () => void;
  onLoadEnd?: () => void;
  onError?: (event: FrameError) => void;
  onScroll?: (event: FrameScroll) => void;
  /** Told where a link of the page leads. The frame never goes there: the next page would be sent the app's data. */
  onLeave?: (url: string) => void;
  scrollEnabled?: boolean;
  nestedScrollEnabled?: boolean;
  bounces?: boolean;
  showsHorizontalScrollIndicator?: boolean;
  showsVerticalScrollIndicator?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  title?: string;
}
