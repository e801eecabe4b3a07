import { put, take } from 'typed-redux-saga';
import { dismissDialog } from '@/core/feedback/dialogs';
import { resetProgress } from '@/core/feedback/progress';
import { startWorkflow } from '@/test/workflow';
import { keepRunning } from './keepRunning';
import { sideBySide } from './sideBySide';

function* thrower() {
  yield* take('throw');
  throw new Error('broken');
}

function* answerer() {
  while (true) {
    yield* take('ask');
    yield* put({ type: 'answer' });
  }
}

const errorToast = {
  notification: {
    title: 'Unexpected error occurred',
    message: 'Please try again',
    options: { variant: 'error', toastId: 'ROOT_SAGA_ERROR' },
  },
};

it('cancels every watcher when one fails, tells the user and starts all of them again', async () => {
  const flow = startWorkflow(keepRunning(sideBySide(thrower, answerer)));
  for (let time = 0; time < 2; time++) {
    flow.send({ type: 'throw' });
    flow.send({ type: 'ask' });
    expect(await flow.actions()).toMatchObject([errorToast]);
    await flow.pass(1999);
    expect(await flow.actions()).toEqual([]);
    await flow.pass(1);
    expect(await flow.actions()).toEqual([resetProgress(), dismissDialog()]);
    flow.send({ type: 'ask' });
    expect(await flow.actions()).toEqual([{ type: 'answer' }]);
  }
});

it('starts again when every watcher has ended, but not before', async () => {
  const once = function* once() {
    yield* take('end');
  };
  const flow = startWorkflow(keepRunning(sideBySide(once, sideBySide(once, thrower))));
  flow.send({ type: 'end' });
  expect(await flow.actions()).toEqual([]);
  flow.send({ type: 'throw' });
  expect(await flow.actions()).toMatchObject([errorToast]);
});
