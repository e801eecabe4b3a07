import { type ComponentType, type RefObject, useEffect, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { AppBridge, BridgeState } from './bridge/appBridge';
import { createHostEnd, type HostEnd } from './bridge/hostEnd';
import { HtmlFrame, type HtmlFrameHandle, type HtmlFrameProps } from './frame/HtmlFrame';
import { NewBridgeWebView, type NewBridgeWebViewProps } from './hosts/NewBridgeWebView';

/** The messages that a feature may post, each with a check that hands the data on. */
export type PostMessageSchema = Record<string, { validate: (data: unknown) => unknown }>;

export interface WebViewBridgeOptions<State extends BridgeState, Schema extends PostMessageSchema> {
  appBridge: AppBridge<State>;
  webviewRef?: RefObject<HtmlFrameHandle | null>;
  postMessageSchema?: Schema;
}

export interface WebViewBridge<Schema extends PostMessageSchema> {
  WebViewWithBridge: ComponentType<Omit<NewBridgeWebViewProps, 'Webview' | 'webviewRef'>>;
  postMessage: (type: Extract<keyof Schema, string>, data?: unknown) => void;
}

// A web view whose page is linked to the app's end of the bridge for as long as it is mounted.
const bridgedWebView = (end: HostEnd) => {
  const BridgedWebView = ({ ref, onMessage, ...options }: HtmlFrameProps) => {
    const frame = useRef<HtmlFrameHandle>(null);
    useImperativeHandle(
      ref,
      () => ({
        postMessage: text => frame.current?.postMessage(text),
        injectJavaScript: script => frame.current?.injectJavaScript(script),
        reload: () => frame.current?.reload(),
      }),
      [],
    );
    useEffect(() => {
      end.attach(text => frame.current?.postMessage(text));
      return end.detach;
    }, []);
    return (
      <HtmlFrame
        {...options}
        ref={frame}
        onMessage={event => {
          end.receive(event.nativeEvent.data);
          onMessage?.(event);
        }}
      />
    );
  };
  return BridgedWebView;
};

export const useWebViewBridge = <State extends BridgeState, Schema extends PostMessageSchema = Record<never, never>>({
  appBridge,
  webviewRef,
  postMessageSchema,
}: WebViewBridgeOptions<State, Schema>): WebViewBridge<Schema> => {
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
    const Webview = bridgedWebView(end);
    const View: WebViewBridge<Schema>['WebViewWithBridge'] = props => (
      <NewBridgeWebView {...props} webviewRef={webviewRef} Webview={Webview} />
    );
    return View;
  });

  const postMessage = useMemo(
    () => (type: Extract<keyof Schema, string>, data?: unknown) => {
      const entry = postMessageSchema?.[type];
      if (entry) end.post(type, entry.validate(data));
    },
    [end, postMessageSchema],
  );

  return { WebViewWithBridge, postMessage };
};
