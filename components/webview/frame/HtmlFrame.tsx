import { useEffect, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { type FromFrame, type ToFrame, withFrameScript } from './frameScript';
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

  const tell = (message: ToFrame) => frame.current?.contentWindow?.postMessage(message, '*');

  useImperativeHandle(
    ref,
    () => ({
      postMessage: value => tell({ frame: 'message', value }),
      injectJavaScript: value => tell({ frame: 'script', value }),
      reload: () => setVisit(count => count + 1),
    }),
    [],
  );

  useEffect(() => {
    const hear = ({ source, data }: MessageEvent<FromFrame | null>) => {
      // The closed-off page has no origin to check; its window can't be forged.
      if (!frame.current || source !== frame.current.contentWindow || !data) return;
      const { onMessage, onScroll, mayOpen } = latest.current;
      if (data.frame === 'message') onMessage?.({ nativeEvent: { data: data.value } });
      if (data.frame === 'scroll') onScroll?.({ nativeEvent: { contentOffset: data.value } });
      if (data.frame === 'open' && (mayOpen?.(data.value) ?? true)) tell({ frame: 'go', value: data.value });
    };
    window.addEventListener('message', hear);
    return () => window.removeEventListener('message', hear);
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
          tell({ frame: 'scrollable', value: scrollEnabled });
          latest.current.onLoadEnd?.();
        }}
      />
    </View>
  );
};
