import { createPageEnd, type PageEnd } from './pageEnd';

interface PhoneWindow {
  ReactNativeWebView?: { postMessage: (text: string) => void };
}

/** Links the page with the app that shows it. */
export const connectToApp = (onStart: (end: PageEnd) => void): void => {
  const phone = (window as PhoneWindow).ReactNativeWebView;
  const end: PageEnd = createPageEnd(
    text => phone?.postMessage(text),
    () => onStart(end),
  );
  const hear = (event: Event) => end.receive((event as MessageEvent).data);
  // iOS and the browser speak to the window, Android to the document.
  window.addEventListener('message', hear);
  document.addEventListener('message', hear);
  end.hello();
};
