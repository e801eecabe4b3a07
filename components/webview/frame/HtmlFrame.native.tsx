import { useImperativeHandle, useRef } from 'react';
import { WebView } from 'react-native-webview';
import type { HtmlFrameProps } from './types';
import { useEndedPage } from './useEndedPage';

export type { HtmlFrameHandle, HtmlFrameProps } from './types';

const anyOrigin = ['*'];
/** An HTML text has no address of its own; given one, even an empty one, an iPhone asks whether it may load that. */
const isOwnPage = (url: string) => url.startsWith('about:');

export const HtmlFrame = ({ ref, html, onLeave, title, ...options }: HtmlFrameProps) => {
  const view = useRef<WebView<object>>(null);
  const { visit, endings } = useEndedPage();
  useImperativeHandle(
    ref,
    () => ({
      postMessage: text => view.current?.postMessage(text),
      injectJavaScript: script => view.current?.injectJavaScript(script),
      reload: () => view.current?.reload(),
    }),
    [],
  );
  return (
    <WebView<object>
      {...options}
      key={visit}
      ref={view}
      {...endings}
      source={{ html }}
      originWhitelist={anyOrigin}
      startInLoadingState
      overScrollMode="never"
      // Otherwise Android opens links that ask for a new window in a web view that nobody sees.
      setSupportMultipleWindows={false}
      accessibilityLabel={title}
      // Always set, since without a handler the web view gives the page no way to send messages.
      onMessage={event => options.onMessage?.(event)}
      onShouldStartLoadWithRequest={({ url, isTopFrame }) => {
        if (isOwnPage(url)) return true;
        // Android doesn't say which frame it is.
        if (isTopFrame !== false) onLeave?.(url);
        return false;
      }}
    />
  );
};
