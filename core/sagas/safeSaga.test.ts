import { delay, put, takeEvery, takeLatest } from 'typed-redux-saga';
import { startWorkflow } from '@/test/workflow';
import { removeProgressFor, showProgressFor } from '../feedback/progress';
import { removeToast, showToast, toast } from '../feedback/toasts';
import { reloading } from '../reducer';
import { showAPIErrorToast } from './apiErrorToast';
import { safeSaga, type SafeSagaOptions } from './safeSaga';

const note = (...text: unknown[]) => ({ type: text.join(' ') });

function* worker(slug: string, action: { type: string }) {
  yield* delay(100);
  if (action.type === 'fail') throw new Error('refused');
  yield* put(note('worked for', slug));
}

const options: SafeSagaOptions<[string, { type: string }]> = {
  *onError(error, slug, action) {
    yield* put(note(String(error), slug, action.type));
  },
  *cleanup(slug) {
    yield* put(note('cleaned', slug));
  },
};

const start = (extra: SafeSagaOptions<[string, { type: string }]>) =>
  startWorkflow(function* watch() {
    yield* takeLatest(['work', 'fail'], safeSaga(worker, { ...options, ...extra }, 'acme'));
  });

it('hands bound arguments and the action to the worker and shows its progress', async () => {
  const flow = start({ progressId: 'P', showProgress: true });
  flow.send({ type: 'work' });
  expect(await flow.actions()).toEqual([showProgressFor('P')]);
  await flow.pass(100);
  expect(await flow.actions()).toEqual([note('worked for acme'), removeProgressFor('P'), note('cleaned acme')]);
});

it('reads again under what is shown without covering it', async () => {
  const flow = start({ progressId: 'P', showProgress: true });
  flow.send(reloading({ type: 'work' }));
  await flow.pass(100);
  expect(await flow.actions()).toEqual([note('worked for acme'), note('cleaned acme')]);
});

it('keeps a failure from the watcher and ends a spinner that the worker raised itself', async () => {
  const flow = start({ progressId: 'P' });
  for (let time = 0; time < 2; time++) {
    flow.send({ type: 'fail' });
    await flow.pass(100);
    expect(await flow.actions()).toEqual([
      removeProgressFor('P'),
      note('Error: refused acme fail'),
      note('cleaned acme'),
    ]);
  }
});

const ownToast = {
  *onError() {
    const told = toast({ title: 'Error', kind: 'error' });
    yield* put(told);
    return told;
  },
};

it.each([{ showAPIErrorToast: true }, ownToast])('takes the error toast away once the same works', async how => {
  const flow = start(how);
  flow.send({ type: 'fail' });
  await flow.pass(100);
  const told = (await flow.actions()).find(({ type }) => type === showToast.type) as ReturnType<typeof showToast>;
  const { key } = told.notification;
  for (const expected of [[removeToast(key)], []]) {
    flow.send({ type: 'work' });
    await flow.pass(100);
    expect((await flow.actions()).filter(({ type }) => type === removeToast.type)).toEqual(expected);
  }
});

it('keeps an error toast when another request, begun before the failure, succeeds', async () => {
  const flow = startWorkflow(function* watch() {
    yield* takeEvery(['work', 'fail'], safeSaga(worker, { showAPIErrorToast: true }, 'acme'));
  });
  flow.send({ type: 'fail' });
  await flow.pass(50);
  flow.send({ type: 'work' });
  await flow.pass(100);
  expect((await flow.actions()).map(({ type }) => type)).toEqual([showToast.type, 'worked for acme']);
});

it('takes the spinner of a cancelled run away without calling that a failure', async () => {
  const flow = start({ progressId: 'P', showProgress: true });
  flow.send({ type: 'fail' });
  flow.send({ type: 'work' });
  expect(await flow.actions()).toEqual([showProgressFor('P'), removeProgressFor('P'), showProgressFor('P')]);
  await flow.pass(100);
  expect(await flow.actions()).toEqual([note('worked for acme'), removeProgressFor('P'), note('cleaned acme')]);
});

it.each(['left', 'FEATURES/AUTH/LOGOUT_PROGRESS'])('drops what a run still works for after %s', async type => {
  const flow = start({ progressId: 'P', showProgress: true, outdatedBy: ['left'] });
  flow.send({ type: 'work' });
  flow.send({ type });
  expect(await flow.actions()).toEqual([showProgressFor('P'), removeProgressFor('P'), note('cleaned acme')]);
  await flow.pass(100);
});

it('survives an answer to the failure that fails too', async () => {
  const flow = start({
    *onError() {
      throw new Error('again');
    },
  });
  flow.send({ type: 'fail' });
  await flow.pass(100);
  expect(await flow.actions()).toEqual([note('cleaned acme')]);
});

const refusal = (status: number, message?: string) => ({ response: { status, data: { message } } });

it.each([
  [refusal(400, 'Name is taken'), undefined, 'Name is taken'],
  [refusal(400, ''), undefined, 'Failed to perform this operation'],
  [refusal(401), undefined, 'You are not authorized to perform this operation'],
  [refusal(500), 'Failed to fetch asset groups', 'Failed to fetch asset groups. Internal Server Error'],
  [refusal(403, 'secret'), undefined, 'Unknown error has occurred. Please try after some time'],
  [new Error('time-out'), '', 'Unknown error has occurred. Please try after some time'],
  ['a text', undefined, 'Unknown error has occurred. Please try after some time'],
])('tells the user of %j', async (failure, prefix, message) => {
  const flow = startWorkflow(() => showAPIErrorToast(failure, prefix));
  expect(await flow.actions()).toMatchObject([
    { notification: { title: 'Error', message, options: { variant: 'error' } } },
  ]);
});
