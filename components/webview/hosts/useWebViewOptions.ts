import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/Colors';
import { describeError } from '@/core/logging/describeError';
import { openInAppWebBrowser } from '@/core/phone/browser';
import { useAppDispatch } from '@/core/store';
import type { HtmlFrameProps } from '../frame/types';
import { handleWebViewError } from './handleWebViewError';
import { checkAndShowOldWebViewAlert } from './oldWebView';
import type { WebViewHostProps } from './types';

const styles = StyleSheet.create({ container: { flex: 1, backgroundColor: Colors.backgroundSecondary } });

export const useWebViewOptions = (props: WebViewHostProps): Omit<HtmlFrameProps, 'html'> => {
  const dispatch = useAppDispatch();
  const { errorId, redirectionURLsToOpenInInAppBrowser: leaving = [] } = props;
  return {
    ref: props.webviewRef,
    title: errorId,
    scrollEnabled: props.scrollEnabled ?? false,
    nestedScrollEnabled: props.nestedScrollEnabled,
    bounces: props.bounces ?? false,
    showsHorizontalScrollIndicator: props.showsHorizontalScrollIndicator ?? false,
    showsVerticalScrollIndicator: props.showsVerticalScrollIndicator ?? false,
    containerStyle: [styles.container, props.containerStyle],
    onScroll: props.onScroll,
    onMessage: props.onMessage,
    onLoadStart: () => {
      if (!props.skipWebviewVersionCheck) void checkAndShowOldWebViewAlert(dispatch);
      props.onLoadStart?.();
    },
    onError: event => handleWebViewError(dispatch, errorId, event),
    onLeave: url => {
      if (!leaving.some(prefix => url.startsWith(prefix))) return;
      openInAppWebBrowser(url).catch((error: unknown) =>
        console.warn('The in-app browser did not open:', describeError(error)),
      );
    },
  };
};
