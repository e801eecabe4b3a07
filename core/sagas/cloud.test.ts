import { all, call, put, type SagaGenerator } from 'typed-redux-saga';
import { fakeCloud } from '@/test/fakeCloud';
import { toastTexts } from '@/test/toasts';
import { startWorkflow } from '@/test/workflow';
import { newsMissed } from '../channels/missedNews';
import { httpGet, httpPut } from '@/core/api/verbs';
import { reloading } from '../reducer';
import { change, question } from './cloud';
import { untilAnswered } from './inquiry';
import { action } from './operation';
import { organisationLeft, resetTypes } from './resetTypes';

const Pumps = {
  ask: action('ASK', (slug: string) => ({ slug })),
  answered: action('ANSWERED', (pumps: number) => ({ pumps })),
  failed: action('FAILED'),
  forgotten: action('FORGOTTEN'),
};
const asksForPumps = {
  asks: Pumps.ask,
  answers: Pumps.answered,
  fails: Pumps.failed,
  forgets: Pumps.forgotten,
  send: async ({ slug }: { slug: string }) => Number(await httpGet(`${slug}/pumps`)),
  spinner: () => 'PUMPS',
  tells: () => 'No pumps',
};
const pumps = question(asksForPumps);
const reducer = pumps.slice({ pumps: 0 }, answer => ({ pumps: answer.pumps }));
const start = () => startWorkflow(pumps.watch, { reducer });

describe('a question', () => {
  it('is asked again until the cloud answers, and the user hears of one failure', async () => {
    fakeCloud.refuses('GET acme/pumps', 503);
    const flow = start();
    flow.send(Pumps.ask('acme'));
    expect(toastTexts(await flow.actions())).toEqual(['No pumps']);
    expect(flow.state).toEqual({ status: 'ERROR', pumps: 0 });
    await flow.pass(20_000);
    expect(toastTexts(await flow.actions())).toEqual([]);
    expect(fakeCloud.requests()).toHaveLength(3);
    fakeCloud.answers('GET acme/pumps', 7);
    await flow.pass(60_000);
    expect((await flow.actions()).map(({ type }) => type)).toEqual(['ANSWERED', 'FRAMEWORK/TOAST/REMOVE']);
    expect(flow.state).toEqual({ status: 'SUCCESS', pumps: 7 });
  });

  it.each([
    ['a refusal', 403, undefined],
    ['a reset', 503, Pumps.forgotten()],
    ['another organisation', 503, organisationLeft()],
  ])('is over after %s', async (_, status, ending) => {
    fakeCloud.refuses('GET acme/pumps', status);
    const flow = start();
    flow.send(Pumps.ask('acme'));
    await flow.pass();
    if (ending) flow.send(ending);
    await flow.pass(600_000);
    await flow.actions();
    expect(fakeCloud.requests()).toHaveLength(1);
  });

  it('lets the reading on its way finish when messages ask for more, then asks once more, after a pause', async () => {
    let answered = 0;
    fakeCloud.answers('GET acme/pumps', async () => {
      await new Promise(resolve => setTimeout(resolve, 2000));
      return ++answered;
    });
    const flow = startWorkflow(question({ ...asksForPumps, isPaced: true }).watch, { reducer });
    flow.send(Pumps.ask('acme'));
    for (let second = 0; second < 10; second += 1) {
      flow.send(reloading(Pumps.ask('acme')));
      await flow.pass(1000);
    }
    expect([fakeCloud.requests().length, flow.state.pumps]).toEqual([2, 2]);
    await flow.pass(60_000);
    expect([fakeCloud.requests().length, flow.state.pumps]).toEqual([1, 3]);
    flow.send(Pumps.ask('acme'));
    flow.send(reloading(Pumps.ask('acme')));
    await flow.pass();
    flow.send(organisationLeft());
    await flow.pass(60_000);
    expect(fakeCloud.requests()).toHaveLength(1);
    flow.send(reloading(Pumps.ask('acme')));
    await flow.pass(2000);
    expect(flow.state.pumps).toBe(5);
    await flow.actions();
  });

  it('keeps what is on screen when it is only read again in vain', async () => {
    fakeCloud.refuses('GET acme/pumps', 403);
    const flow = startWorkflow(pumps.watch);
    flow.send(reloading(Pumps.ask('acme')));
    const put = await flow.actions();
    expect(toastTexts(put)).toEqual([]);
    const shown = { status: 'SUCCESS', pumps: 7 } as const;
    expect(put.reduce(reducer, shown)).toBe(shown);
  });
});

describe('a change', () => {
  const Name = {
    save: action('SAVE', (name: string) => ({ name })),
    saved: action('SAVED'),
    refused: action('REFUSED', (reason: string) => ({ reason })),
  };
  const naming = change({
    asks: Name.save,
    answers: Name.saved,
    fails: Name.refused,
    send: ({ name }) => httpPut('acme', { name }),
    done: () => 'Saved',
    tells: () => 'Refused',
    shownBy: () => [Pumps.ask('acme')],
  });

  it('is sent once for two presses, and what shows it is read again', async () => {
    fakeCloud.answers('PUT acme', {});
    const flow = startWorkflow(naming.watch);
    flow.send(Name.save('A'));
    flow.send(Name.save('A'));
    const put = await flow.actions();
    expect(fakeCloud.requests()).toHaveLength(1);
    expect(toastTexts(put)).toEqual(['Saved']);
    expect(put.at(-1)).toEqual(reloading(Pumps.ask('acme')));
    flow.send(Name.save('A'));
    await flow.actions();
    expect(fakeCloud.requests()).toHaveLength(1);
  });

  it('tells of a refusal also in another organisation, whose lists it leaves alone', async () => {
    fakeCloud.refuses('PUT acme', 400);
    const flow = startWorkflow(naming.watch);
    flow.send(Name.save('A'));
    flow.send(organisationLeft());
    const put = await flow.actions();
    expect(toastTexts(put)).toEqual(['Refused']);
    expect(put).not.toContainEqual(reloading(Pumps.ask('acme')));
  });
});

it.each([
  ['a question that nobody asks any more takes its request along', question, [true]],
  ['a change that was begun is sent to its end', change, [false]],
])('%s', async (_, make, ended) => {
  const signals: (AbortSignal | null | undefined)[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation((_address, init) => {
    signals.push(init?.signal);
    return new Promise(() => undefined);
  });
  const flow = startWorkflow(make({ ...asksForPumps, tries: { count: 3 } }).watch);
  flow.send(Pumps.ask('acme'));
  await flow.actions();
  flow.send({ type: resetTypes[0]! });
  await flow.actions();
  expect(signals.map(signal => signal?.aborted)).toEqual(ended);
});

describe('a workflow that waits for answers', () => {
  const shown = action('SHOWN', (count: number) => ({ count }));
  function* countAll(): SagaGenerator<void> {
    const answers = yield* all([call(pumps.ask, Pumps.ask('acme')), call(pumps.ask, Pumps.ask('beta'))]);
    yield* put(shown(answers.reduce((sum, { data = 0 }) => sum + data, 0)));
  }

  it('is run again until nothing is missing, and the user hears of one failure', async () => {
    fakeCloud.answers('GET acme/pumps', 7);
    fakeCloud.refuses('GET beta/pumps', 503);
    const flow = startWorkflow(untilAnswered(countAll));
    const first = await flow.actions();
    expect(toastTexts(first)).toEqual(['No pumps']);
    expect(first.at(-1)).toEqual(shown(7));
    fakeCloud.answers('GET beta/pumps', 3);
    flow.send(newsMissed());
    const second = await flow.actions();
    expect(toastTexts(second)).toEqual([]);
    expect(second.at(-1)).toEqual(shown(10));
    fakeCloud.requests();
    await flow.pass(600_000);
    expect(fakeCloud.requests()).toEqual([]);
  });

  it('leaves a refusal as it is, and sends its questions once where screens ask the same', async () => {
    fakeCloud.refuses('GET acme/pumps', 403);
    fakeCloud.answers('GET beta/pumps', 3);
    const flow = startWorkflow(function* both() {
      yield* all([call(pumps.watch), call(untilAnswered(countAll))]);
    });
    await flow.pass(600_000);
    expect((await flow.actions()).at(-1)).toEqual(shown(3));
    expect(fakeCloud.requests()).toHaveLength(2);
  });
});
