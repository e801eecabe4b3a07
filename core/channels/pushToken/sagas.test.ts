/*
 * Puts both watchers through the same two steps, a cloud that accepts the request and then one
 * that refuses it, and expects exactly one action after each. The table supplies the watcher, the
 * request, the verb and the two outcomes.
 */
import { fakeCloud } from '@/test/fakeCloud';
import { quieten } from '@/test/quietConsole';
import { startWorkflow } from '@/test/workflow';
import * as actions from './actions';
import { watchAddFCMTokenRequest, watchDeleteFCMTokenRequest } from './saga';

quieten('info', 'warn');

const payload = { token: 'phone-1', slug: 'device_lab' };

it.each([
  [
    'registers',
    watchAddFCMTokenRequest,
    actions.addFCMTokenAction,
    'POST',
    actions.addFCMTokenSuccess({}),
    actions.addFCMTokenFailure('No such user'),
  ],
  [
    'deletes',
    watchDeleteFCMTokenRequest,
    actions.deleteFCMTokenAction,
    'DELETE',
    actions.deleteFCMTokenSuccess({}),
    actions.deleteFCMTokenFailure('No such user'),
  ],
])('%s a token at the notification service', async (_, watcher, request, method, success, failure) => {
  const flow = startWorkflow(watcher);
  const call = `${method} orgs/device_lab/notif_token?token=phone-1`;
  fakeCloud.answers(call as `${string} ${string}`, {});
  flow.send(request(payload));
  expect(await flow.actions()).toEqual([success]);
  // The path alone doesn't tell which service was asked, so that is checked here.
  expect(fakeCloud.requests()).toEqual([expect.objectContaining({ service: 'notification', method })]);
  fakeCloud.refuses(call as `${string} ${string}`, 400, 'No such user');
  // Goes to the same running workflow, which shows that the watcher still listens after its first
  // answer.
  flow.send(request(payload));
  expect(await flow.actions()).toEqual([failure]);
});
