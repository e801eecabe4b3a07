import type { Browser } from 'playwright-core';

/** A page that hears commands but tells a debugger nothing. */
export interface UnwatchedPage {
  send(method: string, params?: object): Promise<Record<string, unknown>>;
  /** What a plain expression is worth in the page. */
  read(expression: string): Promise<unknown>;
  close(): Promise<void>;
}

interface Answer {
  id: number;
  result: Record<string, unknown>;
}

/**
 * The driver of browser flows listens to each page's scripts. That makes every error thrown while a program starts cost
 * a second reading of the whole program: a third of the start, which no user waits for.
 */
export const openUnwatchedPage = async (
  browser: Browser,
  size: { width: number; height: number },
): Promise<UnwatchedPage> => {
  const tools = await browser.newBrowserCDPSession();
  const { browserContextId } = await tools.send('Target.createBrowserContext');
  const { targetId } = await tools.send('Target.createTarget', { url: 'about:blank', browserContextId });
  const { sessionId } = await tools.send('Target.attachToTarget', { targetId });
  const waiting = new Map<number, (answer: Answer) => void>();
  tools.on('Target.receivedMessageFromTarget', ({ message }) => {
    const answer = JSON.parse(message) as Answer;
    waiting.get(answer.id)?.(answer);
  });
  let last = 0;
  const send = async (method: string, params: object = {}) => {
    const id = (last += 1);
    const answer = new Promise<Answer>(resolve => waiting.set(id, resolve));
    await tools.send('Target.sendMessageToTarget', { sessionId, message: JSON.stringify({ id, method, params }) });
    return (await answer).result;
  };
  await send('Emulation.setDeviceMetricsOverride', { ...size, deviceScaleFactor: 1, mobile: false });
  return {
    send,
    read: async expression =>
      ((await send('Runtime.evaluate', { expression })) as { result: { value?: unknown } }).result.value,
    close: async () => {
      await tools.send('Target.disposeBrowserContext', { browserContextId });
      await tools.detach();
    },
  };
};
