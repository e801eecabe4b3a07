/*
 * Tests reading and changing the own user record against a fake service, with each watcher started
 * alone on its own reducer. Since the watchers don't run together, an update shows the fetch it
 * asks for as an action, not as a second request.
 */
import { reloading } from '@/core/reducer';
import { fakeCloud } from '@/test/fakeCloud';
import { startWorkflow } from '@/test/workflow';
import { UserSelfActions, UserUpdateActions } from './actions';
import { userUpdateReducer } from './reducer';
import { userSelf, watchUserSelfSaga, watchUserUpdateSaga } from './currentUser';
import { USER_UPDATE_STATUS } from './types';

const { fetchSelf, fetchSelfFailure, fetchSelfReset, fetchSelfSuccess } = UserSelfActions;
const anna = { first_name: 'Anna', role: { id: '1', name: 'Admin' } };

it('drops the last record at once and takes only the newest answer, without a spinner', async () => {
  fakeCloud.answers('GET orgs/acme/users/self', anna);
  fakeCloud.answers('GET orgs/beta/users/self', { ...anna, role: { name: 'User' } });
  // Starts with a loaded record, so that the next expectation can show it being dropped before any
  // answer has come.
  const flow = startWorkflow(watchUserSelfSaga, { reducer: userSelf, state: { status: 'SUCCESS', self: anna } });
  flow.send(fetchSelf('acme'));
  expect(flow.state).toEqual({ status: 'PROGRESS', self: {} });
  flow.send(fetchSelf('beta'));
  // Comparing the whole list proves two things: the fetch for 'acme' puts no success once 'beta'
  // is asked for, and no spinner action appears.
  expect(await flow.actions()).toEqual([fetchSelfSuccess({ ...anna, role: { name: 'User' } })]);
  flow.send(fetchSelf('acme'));
  flow.send(fetchSelfReset());
  // The reset ends the fetch that is under way, so its answer can't fill the state again
  // afterwards.
  expect(await flow.actions()).toEqual([]);
  expect(flow.state).toEqual({ status: 'INIT', self: {} });
});

it('says at once that the record is refused, and asks no more', async () => {
  fakeCloud.refuses('GET orgs/acme/users/self', 400, 'No access');
  const flow = startWorkflow(watchUserSelfSaga, { reducer: userSelf });
  flow.send(fetchSelf('acme'));
  expect(await flow.actions()).toMatchObject([
    { notification: { title: 'Error', message: 'Failed to fetch User self' } },
    fetchSelfFailure('Failed to fetch User self'),
  ]);
  expect(flow.state).toEqual({ status: 'ERROR', self: {} });
  // Lets time pass in which another try would show up. The count stays at 1, so a refusal with 400
  // isn't repeated.
  await flow.pass(60_000);
  expect(fakeCloud.requests()).toHaveLength(1);
});

const update = UserUpdateActions.updateUser({ slug: 'acme', firstName: 'Anna', lastName: 'B', systemUnit: 'SI' });

it('reads the record again after the user has changed it', async () => {
  fakeCloud.answers('PATCH orgs/acme/users/self', anna);
  const flow = startWorkflow(watchUserUpdateSaga, { reducer: userUpdateReducer });
  flow.send(update);
  // The fetch is expected wrapped in `reloading`; a bare `fetchSelf` would not match.
  expect(await flow.actions()).toContainEqual(reloading(fetchSelf('acme')));
  // The slug goes into the path, and the other fields are renamed for the body. `toMatchObject`
  // also compares the length of an array, so this allows exactly one request.
  expect(fakeCloud.requests()).toMatchObject([{ body: { first_name: 'Anna', last_name: 'B', system_units: 'SI' } }]);
  expect(flow.state).toEqual({ status: USER_UPDATE_STATUS.READY, userDetails: anna });
});

it('ends the spinner of a refused change', async () => {
  fakeCloud.refuses('PATCH orgs/acme/users/self', 500);
  const flow = startWorkflow(watchUserUpdateSaga, { reducer: userUpdateReducer });
  flow.send(update);
  const put = await flow.actions();
  // The `processID` has to equal the name that the update gives its spinner, or the spinner would
  // outlast the failure.
  expect(put).toContainEqual({ type: 'FRAMEWORK/PROGRESS_BAR/REMOVE_PROGRESS_BAR_FOR', processID: 'UPDATE_USER' });
  expect(put).toContainEqual(
    expect.objectContaining({ notification: expect.objectContaining({ message: 'User could not be updated!' }) }),
  );
  expect(flow.state.status).toBe(USER_UPDATE_STATUS.ERROR);
});
