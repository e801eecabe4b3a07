import { useEffect, useImperativeHandle, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { type FromFrame, portMessage, type ToFrame, withFrameScript } from './frameScript';
import type { HtmlFrameProps } from './types';

export type { HtmlFrameHandle, HtmlFrameProps } from './types';

const frameStyle = { border: 0, width: '100%', height: '100%', display: 'block' } as const;
const styles = StyleSheet.create({ container: { flex: 1, overflow: 'hidden' } });

export const HtmlFrame = (props: HtmlFrameProps) => {
  const { ref, html, scrollEnabled = true, containerStyle, title } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const latest = useLatestRef(props);
  const [visit, setVisit] = useState(0);
  const text = useMemo(() => withFrameScript(html), [html]);

  const port = useRef<MessagePort>(undefined);
  const isLoaded = useRef(false);

  const tell = (message: ToFrame) => port.current?.postMessage(message);

  // Each page that the app puts here brings a channel of its own.
  useLayoutEffect(() => {
    isLoaded.current = false;
    return () => {
      port.current?.close();
      port.current = undefined;
    };
  }, [text, visit]);

  useImperativeHandle(
    ref,
    () => ({
      postMessage: value => tell({ frame: 'message', value }),
      injectJavaScript: value => tell({ frame: 'script', value }),
      reload: () => setVisit(count => count + 1),
    }),
    [],
  );

  // Before the page can say its first word: some browsers run it at once.
  useLayoutEffect(() => {
    const take = ({ data }: MessageEvent<FromFrame>) => {
      const { onMessage, onScroll, onLeave } = latest.current;
      if (data.frame === 'message') onMessage?.({ nativeEvent: { data: data.value } });
      if (data.frame === 'scroll') onScroll?.({ nativeEvent: { contentOffset: data.value } });
      if (data.frame === 'open') onLeave?.(data.value);
    };
    const meet = ({ source, data, ports }: MessageEvent) => {
      // The page runs closed off and has no origin to check, so its window is compared, which can't be forged. Only the
      // first message of a page counts.
      if (!frame.current || source !== frame.current.contentWindow || data !== portMessage || port.current) return;
      port.current = ports[0];
      if (port.current) port.current.onmessage = take;
    };
    window.addEventListener('message', meet);
    return () => window.removeEventListener('message', meet);
  }, [latest]);

  useEffect(() => latest.current.onLoadStart?.(), [text, visit, latest]);
  useEffect(() => tell({ frame: 'scrollable', value: scrollEnabled }), [scrollEnabled]);

  return (
    <View style={[styles.container, containerStyle]}>
      <iframe
        key={visit}
        ref={frame}
        title={title ?? 'Chart'}
        srcDoc={text}
        // Scripts, but neither the app's storage nor its address.
        sandbox="allow-scripts"
        style={frameStyle}
        onLoad={() => {
          // The page has gone elsewhere by itself: it is put back.
          if (isLoaded.current) return setVisit(count => count + 1);
          isLoaded.current = true;
          tell({ frame: 'scrollable', value: scrollEnabled });
          latest.current.onLoadEnd?.();
        }}
      />
    </View>
  );
};
