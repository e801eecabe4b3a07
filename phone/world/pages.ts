// One web page inside the app, with what the web view's library adds to it.
import type { Browser, Page } from 'playwright-core';
import type { PlacedView } from '../screen/views';
import type { Tell } from './wire';

interface Source {
  html?: string;
  uri?: string;
}
interface Surroundings {
  tell: Tell;
  complain: (line: string) => void;
}

export const pageSize = ({ box }: PlacedView) => ({
  width: Math.max(1, Math.round(box.width)),
  height: Math.max(1, Math.round(box.height)),
});

const bridge = 'window.ReactNativeWebView = { postMessage: text => window.postToPhone(String(text)) };';

export const openPage = async (browser: Browser, view: PlacedView, { tell, complain }: Surroundings) => {
  const { tag, props } = view;
  const { html, uri = 'about:blank' } = (props.newSource ?? props.source ?? {}) as Source;
  const page = await browser.newPage({ viewport: pageSize(view) });
  page.on('pageerror', error => complain(`Web page: ${error.message}`));
  await page.exposeFunction('postToPhone', (data: string) =>
    tell('page', { tag, event: 'message', data, module: props.messagingModuleName }),
  );
  await page.addInitScript(bridge);
  if (props.injectedJavaScriptBeforeContentLoaded)
    await page.addInitScript(props.injectedJavaScriptBeforeContentLoaded);
  tell('page', { tag, event: 'start' });
  // The scripts above run with the next address only.
  await page.goto(uri);
  if (html) await page.setContent(html);
  if (props.injectedJavaScript) await page.evaluate(props.injectedJavaScript);
  tell('page', { tag, event: 'finish' });
  return page;
};

/** Moves what a finger at this place would move; false where nothing does. */
export const scrollPage = (page: Page, at: { x: number; y: number }, by: { x: number; y: number }): Promise<boolean> =>
  page.evaluate(
    ([place, step]) => {
      const top = document.scrollingElement;
      for (let view = document.elementFromPoint(place.x, place.y); view; view = view.parentElement) {
        const { overflowX, overflowY } = getComputedStyle(view);
        const isFixed = view !== top && !/auto|scroll/.test(step.x ? overflowX : overflowY);
        const { scrollLeft, scrollTop } = view;
        if (!isFixed) view.scrollBy({ left: step.x, top: step.y, behavior: 'instant' });
        if (view.scrollLeft !== scrollLeft || view.scrollTop !== scrollTop) return true;
      }
      return false;
    },
    [at, by] as const,
  );

/** What React asks of a web view. Messages arrive at the document on Android, at the window on iOS. */
export const pageCommands = (isAndroid: boolean): Record<string, (page: Page, text: string) => Promise<unknown>> => ({
  postMessage: (page, text) =>
    page.evaluate(
      ([place, data]) =>
        (place === 'document' ? document : window).dispatchEvent(new MessageEvent('message', { data })),
      [isAndroid ? 'document' : 'window', text] as const,
    ),
  injectJavaScript: (page, code) => page.evaluate(code),
  reload: page => page.reload(),
});
