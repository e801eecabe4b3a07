// The page's end of its channel: the app's messages arrive as browser events, its own leave as texts.
import { chartPageEvent, consoleTypePrefix } from '@/components/webview/chartPage/messages';
import type { AnalysisPageMessage } from '@/components/webview/contracts/analysis';
import { LogLevels } from '@/core/config/enums';
import type { Post } from './state/tools';

interface PhoneWindow {
  ReactNativeWebView?: { postMessage: (text: string) => void };
}

export const postToApp: Post = (type, data) =>
  (window as PhoneWindow).ReactNativeWebView?.postMessage(JSON.stringify({ type, data }));

export const hearApp = (listener: (message: AnalysisPageMessage) => void): void =>
  window.addEventListener(chartPageEvent, event => listener((event as CustomEvent<AnalysisPageMessage>).detail));

const textOf = (value: unknown): string => {
  if (value instanceof Error) return `${value.name}: ${value.message}`;
  return typeof value === 'string' ? value : JSON.stringify(value);
};

const levels = { error: LogLevels.ERROR, warn: LogLevels.WARN, info: LogLevels.INFO, debug: LogLevels.DEBUG } as const;

/** The phone has no console for this page, so the app keeps its lines. */
export const connectWebViewBridgeLogger = (output: Console, post: Post): void => {
  for (const name of Object.keys(levels) as (keyof typeof levels)[]) {
    const write = output[name].bind(output);
    output[name] = (...values: unknown[]) => {
      write(...values);
      post(`${consoleTypePrefix}${levels[name]}`, values.map(textOf).join(' '));
    };
  }
};
