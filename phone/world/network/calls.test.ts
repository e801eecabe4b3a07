import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Files } from '../storage/files';
import { createCalls } from './calls';
import { makeSend } from './requests';

/** Hears requests and never answers, or never with more than headers. */
const openHost = async ({ sendsHeaders = false } = {}) => {
  const heard: string[] = [];
  const server = createServer(({ url = '' }, answer) => {
    heard.push(url.slice(1));
    if (sendsHeaders) answer.flushHeaders();
  });
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve));
  const { port } = server.address() as AddressInfo;
  return { heard, address: `http://127.0.0.1:${port}`, close: () => server.close() };
};
const until = async (isThere: () => boolean) => {
  while (!isThere()) await new Promise(resolve => setTimeout(resolve, 5));
};

test('Android sends a host five requests at once, and the next when the app ends one of them', async () => {
  const { heard, address, close } = await openHost();
  const { handlers, start, endAll } = createCalls(
    true,
    makeSend({} as Files, () => undefined),
  );
  const ended: number[] = [];
  const ask = (id: number, client: 'fetch' | 'older') =>
    start({ id, client, url: `${address}/${id}`, method: 'GET' }).catch(() => ended.push(id));
  for (const id of [1, 2, 3, 4, 5, 6, 7]) void ask(id, 'fetch');
  void ask(8, 'older');
  await until(() => heard.includes('8'));
  expect([...heard].sort()).toEqual(['1', '2', '3', '4', '5', '8']);
  handlers['call.end']!(2 as never);
  await until(() => heard.includes('6'));
  expect(ended).toEqual([2]);
  endAll();
  await until(() => ended.length === 8);
  expect(heard).not.toContain('7');
  close();
});

test.each([
  ['before its headers', false],
  ['between its headers and its body', true],
])('a request that the app gives up %s is under way no longer', async (_, sendsHeaders) => {
  const { heard, address, close } = await openHost({ sendsHeaders });
  const { handlers, start, pending } = createCalls(
    true,
    makeSend({} as Files, () => undefined),
  );
  const head = start({ id: 1, client: 'fetch', url: address, method: 'GET' }).catch(() => undefined);
  await (sendsHeaders ? head : until(() => heard.length > 0));
  handlers['call.end']!(1 as never);
  await head;
  const left = pending();
  const body = await handlers['call.body']!(1 as never);
  close();
  expect([left, body]).toEqual([0, { base64: '', isBroken: true }]);
});
