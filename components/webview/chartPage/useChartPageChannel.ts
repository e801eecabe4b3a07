// Talks with a page that was not made for the shared bridge: scripts in, texts out.
import { useCallback, useRef } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import type { FrameMessage, HtmlFrameHandle } from '../frame/types';
import type { AnalysisPageMessage, AnalysisReport, TellAnalysisPage } from '../contracts/analysis';
import { chartPageEvent } from './messages';

// Inside a script these two would end a line, although they may stand in JSON.
const inScript = (message: AnalysisPageMessage) =>
  JSON.stringify(message).replaceAll('\u2028', '\\u2028').replaceAll('\u2029', '\\u2029');

const deliveryScript = (message: AnalysisPageMessage): string =>
  `try{window.dispatchEvent(new CustomEvent('${chartPageEvent}',{detail:${inScript(message)}}))}catch(e){}true;`;

const readChartPageMessage = (text: string): AnalysisReport | null => {
  try {
    const { type, data } = JSON.parse(text) as AnalysisReport;
    return typeof type === 'string' ? ({ type, data } as AnalysisReport) : null;
  } catch {
    return null;
  }
};

export const useChartPageChannel = (onPageMessage: (message: AnalysisReport) => void) => {
  const webviewRef = useRef<HtmlFrameHandle>(null);
  const latest = useLatestRef(onPageMessage);
  const emit: TellAnalysisPage = useCallback(
    (type, data) => webviewRef.current?.injectJavaScript(deliveryScript({ type, data } as AnalysisPageMessage)),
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
