import { fakeCloud } from '@/test/fakeCloud';
import { startWorkflow } from '@/test/workflow';
import type { GenAIQueryResponse } from './answers';
import { GenAIBotActions as actions, genAIChatReducer, watchGenAIBotSaga } from './chat';

const start = genAIChatReducer(undefined, { type: '' } as never);
const ask = (state = start) => genAIChatReducer(state, actions.sendMessage('acme', 'Which pumps are hot?'));
const answer = (data: GenAIQueryResponse['data'], state = ask()) =>
  genAIChatReducer(state, actions.responseReceived({ out_str: 'Two pumps.', data }));

test('questions and answers stand newest first, each with its own number', () => {
  const { messages, latestStatus } = answer({ content: 'text' }, ask(answer({ content: 'text' })));
  expect(messages.map(({ _id, user }) => [_id, user._id])).toEqual([
    [3, 1],
    [2, 0],
    [1, 1],
    [0, 0],
  ]);
  expect(latestStatus).toBe('SUCCESS');
});

const sources = (...entries: object[]) => ({ content: 'pdf', content_data: { presigned_urls: entries } });
const source = { pdf_presigned_url: 'a.pdf', thumbnail_presigned_url: 'a.png' };

test.each([
  [
    'a table',
    { content: 'table', content_data: [{ a: 1 }], hide_keys: ['b'] },
    { webViewData: { enabled: true, chartType: 'table', tableHideKeys: ['b'] } },
  ],
  [
    'a chart',
    { content: 'graph', chart_type: 'pie', content_data: [{ a: 1 }] },
    { webViewData: { enabled: true, chartType: 'pie' } },
  ],
  [
    'an empty table',
    { content: 'table', content_data: [] },
    { text: 'Sorry, no data available.', webViewData: { enabled: false } },
  ],
  ['a document without its picture', { content: 'pdf', content_data: { pdf_url: 'a.pdf' } }, { pdfData: undefined }],
  [
    'sources',
    sources(source),
    { multiPDFSourcesWithMarkdown: { markdownString: '', pdfSources: [{ downloadLink: 'a.pdf' }] } },
  ],
  ['sources, one of them broken', sources(source, {}), { multiPDFSourcesWithMarkdown: undefined }],
  [
    'a partial answer',
    { content: 'graph', content_data: { error: 'busy' } },
    { text: 'Two pumps.', failure: 'warning' },
  ],
  ['a document that is none', { content: 'pdf' }, { failure: 'error', text: 'Failed to connect to the server' }],
])('%s becomes its message', (_name, data, expected) => {
  expect(answer(data).messages[0]).toMatchObject(expected);
});

describe('a question', () => {
  const path = 'POST orgs/acme/query';
  const start = () => startWorkflow(watchGenAIBotSaga, { reducer: genAIChatReducer });
  const textsOf = ({ messages }: ReturnType<typeof genAIChatReducer>) => messages.map(({ text }) => text);

  test('gets its answer, unless a newer question has followed', async () => {
    const flow = start();
    fakeCloud.answers(path, () => new Promise(() => undefined));
    flow.send(actions.sendMessage('acme', 'First?'));
    await flow.pass();
    fakeCloud.answers(path, { out_str: 'Second.', data: {} });
    flow.send(actions.sendMessage('acme', 'Second?'));
    await flow.actions();
    expect(textsOf(flow.state)).toEqual(['Second.', 'Second?', 'First?']);
    expect(fakeCloud.requests()).toMatchObject([
      { service: 'gen-ai', body: { question: 'First?' } },
      { body: { question: 'Second?' } },
    ]);
  });

  test('that fails stands there with its failure, without a toast', async () => {
    const flow = start();
    fakeCloud.refuses(path, 503);
    flow.send(actions.sendMessage('acme', 'Why?'));
    expect(await flow.actions()).toEqual([actions.sendMessageFailure()]);
    expect(textsOf(flow.state)).toEqual(['Failed to connect to the server', 'Why?']);
    expect(flow.state.latestStatus).toBe('ERROR');
  });
});
