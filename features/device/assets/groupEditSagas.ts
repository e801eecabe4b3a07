/*
 * Sends the edits of device groups to the service and puts each outcome into the store as a
 * success or failure action. Renaming, deleting and moving devices catch their own errors, so
 * their generators end normally even then. Creating a group and moving a group let an error escape
 * to whoever runs them; createDeviceGroupFailed and moveGroupToGroupFailed turn an error they are
 * handed into the failure action. The reducers get a readable text in each case, built by
 * failureText from the error and a phrase for the activity.
 */
import { call, put } from 'typed-redux-saga';
import { failureText, httpDelete, httpPatch, httpPost, serverMessage, toast } from '@/core/http';
import { describeError } from '@/core/logging/describeError';
import { DeviceAndGroupListActions as Actions, type GroupDeleteAnswer, type GroupEditAnswer } from './actions';

/**
 * An empty target drops the slash with it: slug "acme" gives "orgs/acme/device_groups", and target
 * "a/b" makes it "orgs/acme/device_groups/a/b".
 */
const groupsPath = (slug: string, target: string) => `orgs/${slug}/device_groups${target && `/${target}`}`;

/**
 * The `||` lets an empty message fall through to the description as well, not just a missing one.
 */
const logFailure = (what: string, error: unknown) =>
  console.warn(`API : ERROR ${what}: `, serverMessage(error) || describeError(error));

/** Answers the text, which the store keeps too. */
function* tellFailure(what: string, activity: string, error: unknown) {
  logFailure(what, error);
  const text = failureText(error, activity);
  yield* put(toast({ title: 'Error', message: text, kind: 'error' }));
  return text;
}

export function* createDeviceGroupSaga({ payload }: ReturnType<typeof Actions.createGroup>) {
  const { slug, name, fq_dg_path } = payload;
  // The parent travels in the body, because the address is that of the whole collection. The group
  // starts without devices.
  const body = { device_ids: [], name, rel_dg_parent_path: fq_dg_path };
  const answer = yield* call(httpPost<GroupEditAnswer>, groupsPath(slug, ''), body);
  yield* put(Actions.handleCreateGroupSuccess(answer));
}

export function* createDeviceGroupFailed(error: unknown) {
  yield* put(Actions.handleCreateGroupFailure(failureText(error, 'creating the group')));
}

/** Its failure shows at the name in the dialog, so there is no toast. */
export function* editDeviceGroupSaga({ payload }: ReturnType<typeof Actions.editGroup>) {
  const { slug, fq_dg_path, data } = payload;
  try {
    const answer = yield* call(httpPatch<GroupEditAnswer>, groupsPath(slug, fq_dg_path), { name: data.name });
    console.info('API : Success Edit Group: ', answer);
    yield* put(Actions.handleEditGroupSuccess(answer));
  } catch (error) {
    logFailure('Edit Group', error);
    yield* put(Actions.handleEditGroupFailure(failureText(error, 'editing the group')));
  }
}

export function* deleteDeviceGroupSaga({ payload }: ReturnType<typeof Actions.deleteGroup>) {
  try {
    const answer = yield* call(httpDelete<GroupDeleteAnswer>, groupsPath(payload.slug, payload.fq_dg_path));
    console.info('API : Delete Group Success : ', answer);
    yield* put(Actions.handleDeleteGroupSuccess(answer));
  } catch (error) {
    // The inner generator runs first: the log entry and the toast are out before the failure
    // action, which carries the text it returns.
    yield* put(Actions.handleDeleteGroupFailure(yield* tellFailure('Delete Group', 'deleting the group', error)));
  }
}

export function* moveToGroupSaga({ payload }: ReturnType<typeof Actions.moveDevicesToGroup>) {
  const { slug, fq_dg_path, device_ids, current_rel_dg_path } = payload;
  const body = { device_ids, action: 'add_device', current_rel_dg_path };
  try {
    const answer = yield* call(httpPatch<GroupEditAnswer>, groupsPath(slug, fq_dg_path), body);
    console.info('API : Success Device to Group: ', answer);
    yield* put(Actions.handleMoveDeviceToGroupSuccess(answer));
  } catch (error) {
    yield* put(
      Actions.handleMoveDeviceToGroupFailure(
        yield* tellFailure('Device to Group', 'moving devices to the group', error),
      ),
    );
  }
}

export function* moveGroupToGroupSaga({ payload }: ReturnType<typeof Actions.moveGroupToGroup>) {
  const { slug, target_path, current_rel_dg_path } = payload;
  const body = { action: 'move_dg', current_rel_dg_path };
  // The address names the group that receives; the one being moved appears only in the body, as
  // `current_rel_dg_path`.
  const answer = yield* call(httpPatch<GroupEditAnswer>, groupsPath(slug, target_path), body);
  console.info('API : Success Group to Group: ', answer);
  yield* put(Actions.handleMoveGroupToGroupSuccess(answer));
}

/**
 * Logs and stores the text but puts no toast itself, unlike tellFailure.
 */
export function* moveGroupToGroupFailed(error: unknown) {
  logFailure('Group to Group', error);
  yield* put(Actions.handleMoveGroupToGroupFailure(failureText(error, 'moving the group')));
}
