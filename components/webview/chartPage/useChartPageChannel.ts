// Talks with a page that was not made for the shared bridge: scripts in, texts out.
import { useCallback, useRef } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import type { FrameMessage, HtmlFrameHandle } from '../frame/types';
import { chartPageEvent, type ChartPageMessage } from './messages';

// Inside a script these two would end a line, although they may stand in JSON.
const inScript = (message: ChartPageMessage) =>
  JSON.stringify(message).replaceAll('\u2028', '\\u2028').replaceAll('\u2029', '\\u2029');

export const deliveryScript = (message: ChartPageMessage): string =>
  `try{window.dispatchEvent(new CustomEvent('${chartPageEvent}',{detail:${inScript(message)}}))}catch(e){}true;`;

export const readChartPageMessage = (text: string): ChartPageMessage | null => {
  try {
    const { type, data } = JSON.parse(text) as ChartPageMessage;
    return typeof type === 'string' ? { type, data } : null;
  } catch {
    return null;
  }
};

export const useChartPageChannel = (onPageMessage: (message: ChartPageMessage) => void) => {
  const webviewRef = useRef<HtmlFrameHandle>(null);
  const latest = useLatestRef(onPageMessage);
  const emit = useCallback(
    (type: string, data: unknown = {}) => webviewRef.current?.injectJavaScript(deliveryScript({ type, data })),
    [],
  );
  const onMessage = useCallback(
    (event: FrameMessage) => {
      const message = readChartPageMessage(event.nativeEvent.data);
      if (message) latest.current(message);
    },
    [latest],
  );
  return { webviewRef, onMessage, emit };
};
