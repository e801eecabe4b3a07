/*
 * Gives a component a web view that shows the page of one feature, together with a typed way to
 * post to it. The hook makes a host end for the app's bridge and builds a component around it
 * once. While that component is mounted, the host end sends through its frame, and what the page
 * says goes to the host end first. Posts from the app take the same host end, after their schema
 * has checked them.
 */
import {
  type ComponentType,
  type RefObject,
  useCallback,
  useImperativeHandle,
  useInsertionEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { AppBridge, BridgeState } from './bridge/appBridge';
import { createHostEnd, type HostEnd } from './bridge/hostEnd';
import type { BridgeFeature } from './contracts/contracts';
import type { PostSchema } from './contracts/typing';
import { HtmlFrame, type HtmlFrameHandle } from './frame/HtmlFrame';
import { bridgePageHtml } from '@/components/webview/generated/chartPages';
import { NewBridgeWebView, type NewBridgeWebViewProps, type PageViewProps } from './hosts/NewBridgeWebView';

interface WebViewBridgeOptions<State extends BridgeState, Posts> {
  appBridge: AppBridge<State>;
  webviewRef?: RefObject<HtmlFrameHandle | null>;
  /** The messages that may be posted. */
  postMessageSchema?: PostSchema<Posts>;
}

/**
 * A type whose data is null is posted with the type alone; any other needs exactly one value after
 * it.
 */
type PostMessage<Posts> = <Type extends keyof Posts & string>(
  type: Type,
  ...data: Posts[Type] extends null ? [] : [Posts[Type]]
) => void;

interface WebViewBridge<Posts> {
  WebViewWithBridge: ComponentType<Omit<NewBridgeWebViewProps, 'Webview' | 'webviewRef'>>;
  postMessage: PostMessage<Posts>;
}

// A web view whose page is linked to the app's end of the bridge for as long as it is mounted.
const bridgedWebView = (end: HostEnd, html: string) => {
  const BridgedWebView = ({ ref, onMessage, ...options }: PageViewProps) => {
    const frame = useRef<HtmlFrameHandle>(null);
    // Each call looks up the frame at that moment, so the handle can stay the same for good, and a
    // call without a frame does nothing.
    useImperativeHandle(
      ref,
      () => ({
        postMessage: text => frame.current?.postMessage(text),
        injectJavaScript: script => frame.current?.injectJavaScript(script),
        reload: () => frame.current?.reload(),
      }),
      [],
    );
    // At once, since a quick page greets before effects run. A layout effect would run again when a sleeping screen
    // wakes, whose page doesn't greet anew.
    useInsertionEffect(() => {
      end.attach(text => frame.current?.postMessage(text));
      // Detaching on unmount keeps the host end from sending to a frame that is gone.
      return end.detach;
    }, []);
    return (
      <HtmlFrame
        {...options}
        html={html}
        ref={frame}
        onMessage={event => {
          // The bridge hears each message before the caller's own handler, which gets the same
          // event.
          end.receive(event.nativeEvent.data);
          onMessage?.(event);
        }}
      />
    );
  };
  return BridgedWebView;
};

export const useWebViewBridge = <State extends BridgeState, Posts = Record<never, never>>({
  appBridge,
  webviewRef,
  postMessageSchema,
}: WebViewBridgeOptions<State, Posts>): WebViewBridge<Posts> => {
  // The view below keeps the host end of the first render, whereas postMessage uses the current
  // one. They are the same as long as appBridge is.
  const end = useMemo(
    () =>
      createHostEnd({
        bridge: appBridge,
        onMissingMethod: name => VTBugsnag.notify('Method not found in native', name),
        onFailedMethod: (name, error) => VTBugsnag.notify(`Chart page call failed: ${name}`, error),
        log: line => console.debug(line),
      }),
    [appBridge],
  );

  // Made once: another component type would load the page anew.
  const [WebViewWithBridge] = useState(() => {
    // The feature is read on the first render; a later change of it in the state doesn't exchange
    // the page.
    const Webview = bridgedWebView(end, bridgePageHtml(appBridge.getState().feature as BridgeFeature));
    const View: WebViewBridge<Posts>['WebViewWithBridge'] = props => (
      <NewBridgeWebView {...props} webviewRef={webviewRef} Webview={Webview} />
    );
    return View;
  });

  const postMessage: PostMessage<Posts> = useCallback(
    (type, ...[data]) => {
      // A type without an entry is dropped silently, and without a schema nothing is posted. What
      // goes out is the result of validate, not the data as given.
      const entry = postMessageSchema?.[type];
      if (entry) end.post(type, entry.validate(data as Posts[typeof type]));
    },
    [end, postMessageSchema],
  );

  return { WebViewWithBridge, postMessage };
};
