import { createPageEnd, type LinkEvent } from '@/chart-pages/link/pageEnd';
import { type AppBridge, type BridgeEnvelope, createAppBridge } from './appBridge';
import { createHostEnd } from './hostEnd';

interface State {
  feature: 'device_data';
  mail: BridgeEnvelope;
  widgets: unknown[];
  settings: unknown;
  unit: string;
  setMail: (mail: BridgeEnvelope) => Promise<void>;
  fail: () => Promise<void>;
}

const makeBridge = () =>
  createAppBridge<State>(set => ({
    feature: 'device_data',
    mail: { type: null, data: null },
    widgets: [],
    settings: null,
    unit: 'Hz',
    setMail: async ({ type, data }) => set({ mail: { type, data } }),
    fail: async () => {
      throw new Error('no');
    },
  }));

/** Both ends, joined by the texts that a web view would carry. */
const join = (bridge: AppBridge<State>) => {
  const texts: string[] = [];
  const failures: string[] = [];
  const host = createHostEnd({
    bridge,
    onMissingMethod: name => failures.push(`missing ${name}`),
    onFailedMethod: name => failures.push(`failed ${name}`),
  });
  const openPage = ({ isListening = true } = {}) => {
    const heard: LinkEvent[] = [];
    const page = createPageEnd(host.receive, () => undefined);
    const listen = () => page.listen(events => heard.push(...events));
    let isLost = false;
    host.attach(text => {
      texts.push(text);
      if (!isLost) page.receive(text);
      isLost = false;
    });
    page.hello();
    if (isListening) listen();
    return { page, heard, listen, loseNext: () => (isLost = true) };
  };
  return { host, texts, failures, openPage };
};

const mails = (heard: readonly LinkEvent[]) =>
  heard.flatMap(event => (event.kind === 'envelope' ? [[event.type, event.data]] : []));
const fieldsOf = (heard: readonly LinkEvent[]) =>
  heard.reduce((all, event) => (event.kind === 'fields' ? { ...all, ...event.fields } : all), {});

test('a page hears nothing before it greets, then everything that was written before it came', () => {
  const bridge = makeBridge();
  const { host, texts, openPage } = join(bridge);
  bridge.setState({ mail: { type: 'mode', data: 2 } });
  bridge.setState({ mail: { type: 'cards', data: ['old'] } });
  bridge.setState({ mail: { type: 'cards', data: [] }, unit: 'CPM' });
  host.attach(text => texts.push(text));
  bridge.setState({ unit: 'Orders' });
  expect(texts).toEqual([]);

  const { heard, page } = openPage();
  expect(mails(heard)).toEqual([
    ['mode', 2],
    ['cards', []],
  ]);
  expect(fieldsOf(heard)).toEqual({ feature: 'device_data', widgets: [], settings: null, unit: 'Orders' });
  expect(page.feature()).toBe('device_data');
});

test('posts that no page has heard yet keep their place among the writes around them', () => {
  const bridge = makeBridge();
  const { host, openPage } = join(bridge);
  bridge.setState({ settings: 'before' });
  host.post('reset', undefined);
  bridge.setState({ unit: 'after' });
  const order = openPage().heard.map(event =>
    event.kind === 'fields' ? Object.keys(event.fields).join() : event.kind,
  );
  expect(order.slice(-3)).toEqual(['settings', 'post', 'unit']);
  expect(openPage().heard.filter(({ kind }) => kind === 'post')).toEqual([]);
});

test('a thousand writes of one tick all arrive in order, equal ones included', () => {
  const bridge = makeBridge();
  const { heard } = join(bridge).openPage();
  const written = Array.from({ length: 1000 }, (_unused, index) => ['live', Math.floor(index / 2)]);
  for (const [type, data] of written) bridge.setState({ mail: { type: type as string, data } });
  expect(mails(heard)).toEqual(written);
});

test('a write made in answer to a write is heard after it by everybody', () => {
  const bridge = makeBridge();
  bridge.subscribe((_state, _previous, { mail }) => {
    if (mail?.type === 'question') bridge.setState({ mail: { type: 'answer', data: null } });
  });
  const { heard } = join(bridge).openPage();
  bridge.setState({ mail: { type: 'question', data: null } });
  expect(mails(heard).map(([type]) => type)).toEqual(['question', 'answer']);
});

test('of a list only what changed travels, and the page has the same list', () => {
  const bridge = makeBridge();
  const { texts, openPage } = join(bridge);
  const { heard } = openPage();
  const widget = (name: string) => ({ name, data: Array.from({ length: 500 }, (_unused, index) => index) });
  bridge.setState({ widgets: [widget('a'), widget('b'), widget('c')] });
  const whole = texts.at(-1)?.length ?? 0;
  bridge.setState(({ widgets }) => ({ widgets: widgets.with(1, widget('other')) }));
  expect(texts.at(-1)?.length).toBeLessThan(whole / 2);
  bridge.setState(({ widgets }) => ({ widgets: widgets.slice(0, 2) }));
  expect(fieldsOf(heard)).toMatchObject({ widgets: [widget('a'), widget('other')] });
});

test.each([
  ['the same text', { unit: 'Hz' }, false],
  ['a record made anew with the same content', { settings: { a: [1], b: () => 1 } }, false],
  ['a record with other content', { settings: { a: [2], b: () => 1 } }, true],
])('writing %s', (_what, written, isSent) => {
  const bridge = makeBridge();
  bridge.setState({ settings: { a: [1], b: () => 2 } });
  const { texts, openPage } = join(bridge);
  openPage();
  const before = texts.length;
  bridge.setState(written);
  expect(texts.length - before).toBe(isSent ? 1 : 0);
});

test('after a post, which may have changed what the page shows, equal content travels once more', () => {
  const bridge = makeBridge();
  const { host, openPage } = join(bridge);
  const { heard } = openPage();
  const write = () => bridge.setState({ widgets: ['a'], settings: { errorText: 'No data' } });
  write();
  heard.splice(0);
  write();
  expect(heard).toEqual([]);
  host.post('reset', undefined);
  write();
  expect(fieldsOf(heard)).toEqual({ widgets: ['a'], settings: { errorText: 'No data' } });
  heard.splice(0);
  write();
  expect(heard).toEqual([]);
});

test('a field that is emptied arrives empty, though JSON leaves out what is undefined', () => {
  const bridge = makeBridge();
  bridge.setState({ settings: 'old' });
  const { heard } = join(bridge).openPage();
  bridge.setState({ settings: undefined });
  expect(fieldsOf(heard)).toMatchObject({ settings: null });
});

test('a lost message starts the page over, and it ends with the right state', () => {
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  const bridge = makeBridge();
  const { heard, loseNext } = join(bridge).openPage();
  loseNext();
  bridge.setState({ mail: { type: 'first', data: 1 } });
  bridge.setState({ unit: 'CPM' });
  expect(mails(heard)).toEqual([['first', 1]]);
  expect(fieldsOf(heard)).toMatchObject({ unit: 'CPM' });
  expect(console.warn).toHaveBeenCalledTimes(1);
});

test('the page calls methods by name; what is no method of the feature is reported and harms nothing', async () => {
  const bridge = makeBridge();
  const { host, failures, openPage } = join(bridge);
  const { page } = openPage();
  page.call('setMail', { type: 'seen', data: 3 });
  page.call('toString');
  page.call('unit');
  page.call('fail');
  host.receive('{broken');
  host.receive('{"call":5}');
  await Promise.resolve();
  await Promise.resolve();
  expect(bridge.getState().mail).toEqual({ type: 'seen', data: 3 });
  expect(failures).toEqual(['missing toString', 'missing unit', 'failed fail']);
});

test('the log names types and sizes, never what they carry', () => {
  const bridge = makeBridge();
  const lines: string[] = [];
  const host = createHostEnd({
    bridge,
    onMissingMethod: () => undefined,
    onFailedMethod: () => undefined,
    log: line => lines.push(line),
  });
  const page = createPageEnd(host.receive, () => undefined);
  host.attach(page.receive);
  page.hello();
  bridge.setState({ mail: { type: 'card', data: 'secret-key' }, settings: { key: 'secret-key' } });
  page.call('setMail', { type: 'card', data: 'secret-key' });
  expect(lines.join()).toContain('card');
  expect(lines.join()).not.toContain('secret');
});

test('a view that loads late hears all from the start', () => {
  const bridge = makeBridge();
  const { heard, listen } = join(bridge).openPage({ isListening: false });
  bridge.setState({ mail: { type: 'early', data: null } });
  expect(heard).toEqual([]);
  listen();
  expect(mails(heard)).toEqual([['early', null]]);
});
