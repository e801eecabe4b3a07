// What is done to groups. The asset list itself changes only when the device service tells everybody: here is the
// outcome, for the screen that started it.
import { all, call } from 'typed-redux-saga';
import { due, id, list, recordOf, text } from '@/core/api/shape';
import { failureText, serverMessage } from '@/core/utils/serverMessage';
import { httpDelete, httpPatch, httpPost } from '@/core/api/verbs';
import { reasonOf } from '@/core/sagas/apiErrorToast';
import { change } from '@/core/sagas/cloud';
import { type ActionOf, madeBy } from '@/core/sagas/operation';
import { deepEqual } from '@/core/utils/deep';
import { DeviceAndGroupListActions as Actions, type GroupDeleteAnswer, type GroupEditAnswer } from './actions';

/**
 * With an empty target the slash goes too, which is how creation addresses the collection:
 * "orgs/acme/device_groups" instead of "orgs/acme/device_groups/a/b".
 */
const groupsPath = (slug: string, target: string) => `orgs/${slug}/device_groups${target && `/${target}`}`;

/**
 * Passes entries on unchanged, so nothing here relies on what a failure entry looks like.
 */
const entries = list(entry => entry);
/**
 * The fallbacks 0, "" and [] are the same values as in `created`. `name` has none, as not every
 * answer brings one.
 */
const answerOf = (answer: unknown): GroupEditAnswer =>
  recordOf(answer, { success_count: due(id, 0), fq_dg_path: due(text, ''), name: text, failures: due(entries, []) });

/**
 * Both outcomes carry the payload of their request along, because `settled` compares it with the
 * one the form is waiting for. The failure text is built from the error itself, and the text
 * handed in as `_told` is passed over.
 */
const creation = change({
  asks: Actions.createGroup,
  answers: madeBy(
    Actions.handleCreateGroupSuccess,
    (answer: GroupEditAnswer, { payload }: ActionOf<typeof Actions.createGroup>) =>
      Actions.handleCreateGroupSuccess(answer, payload),
  ),
  fails: madeBy(
    Actions.handleCreateGroupFailure,
    (_told: string, { payload }: ActionOf<typeof Actions.createGroup>, error: unknown) =>
      Actions.handleCreateGroupFailure(failureText(error, 'creating the group'), payload),
  ),
  forgets: Actions.CreateGroupResetState,
  send: async ({ payload: { slug, name, fq_dg_path } }) => {
    const body = { device_ids: [], name, rel_dg_parent_path: fq_dg_path };
    return answerOf(await httpPost(groupsPath(slug, ''), body));
  },
  spinner: () => Actions.createGroup.type,
  tells: reasonOf,
});

/**
 * A failed renaming always reaches the store with its text, through `fails`. `tells` decides
 * separately: for a message containing "already exists" it gives undefined, so that text is left
 * to the name field, and for other errors it gives the same text that is stored.
 */
const renaming = change({
  asks: Actions.editGroup,
  answers: madeBy(
    Actions.handleEditGroupSuccess,
    (answer: GroupEditAnswer, { payload }: ActionOf<typeof Actions.editGroup>) =>
      Actions.handleEditGroupSuccess(answer, payload),
  ),
  fails: madeBy(
    Actions.handleEditGroupFailure,
    (_told: string, { payload }: ActionOf<typeof Actions.editGroup>, error: unknown) =>
      Actions.handleEditGroupFailure(failureText(error, 'editing the group'), payload),
  ),
  forgets: Actions.editGroupResetState,
  send: async ({ payload: { slug, fq_dg_path, data } }) =>
    answerOf(await httpPatch(groupsPath(slug, fq_dg_path), { name: data.name })),
  // A name that is taken is told at the field.
  tells: error =>
    serverMessage(error).includes('already exists') ? undefined : failureText(error, 'editing the group'),
});

const deletion = change({
  asks: Actions.deleteGroup,
  answers: Actions.handleDeleteGroupSuccess,
  fails: Actions.handleDeleteGroupFailure,
  forgets: Actions.deleteGroupResetState,
  // Code and message fall back to "", the values the slice of deletion starts with.
  send: async ({ payload: { slug, fq_dg_path } }) =>
    recordOf<GroupDeleteAnswer>(await httpDelete(groupsPath(slug, fq_dg_path)), {
      code: due(text, ''),
      message: due(text, ''),
    }),
  tells: error => failureText(error, 'deleting the group'),
});

/**
 * The action creators are passed as they are, so these outcomes don't say which request they
 * belong to, and the slice below takes them without comparing.
 */
const sensorMove = change({
  asks: Actions.moveDevicesToGroup,
  answers: Actions.handleMoveDeviceToGroupSuccess,
  fails: Actions.handleMoveDeviceToGroupFailure,
  forgets: Actions.resetMoveToGroupState,
  // The address names the group that receives the sensors, and the path they come from goes into
  // the body.
  send: async ({ payload: { slug, fq_dg_path, device_ids, current_rel_dg_path } }) => {
    const body = { device_ids, action: 'add_device', current_rel_dg_path };
    return answerOf(await httpPatch(groupsPath(slug, fq_dg_path), body));
  },
  tells: error => failureText(error, 'moving devices to the group'),
});

/**
 * Only the failure is wrapped: its text names the activity, whereas `tells` uses reasonOf. No
 * request is attached, so moves aren't matched to a form.
 */
const groupMove = change({
  asks: Actions.moveGroupToGroup,
  answers: Actions.handleMoveGroupToGroupSuccess,
  fails: madeBy(Actions.handleMoveGroupToGroupFailure, (_told: string, _request: unknown, error: unknown) =>
    Actions.handleMoveGroupToGroupFailure(failureText(error, 'moving the group')),
  ),
  forgets: Actions.resetMoveGroupToGroupState,
  send: async ({ payload: { slug, target_path, current_rel_dg_path } }) =>
    answerOf(await httpPatch(groupsPath(slug, target_path), { action: 'move_dg', current_rel_dg_path })),
  spinner: () => Actions.moveGroupToGroup.type,
  tells: reasonOf,
});

/**
 * Runs the watchers side by side; a new change has to be added to this array to be watched here.
 * An error that escapes one of them makes `all` cancel the others.
 */
export function* watchGroupEdits() {
  yield* all([creation, renaming, deletion, sensorMove, groupMove].map(({ watch }) => call(watch)));
}

interface GroupNaming<Request> {
  response: GroupEditAnswer;
  /** What the user reads at the name, or "". */
  error: string;
  /** What is asked for. The answer to anything else belongs to a form that was closed. */
  request?: Request;
}

/**
 * Takes over an outcome only if it fits the awaited request. Say the form asked for name "A", was
 * closed, and now asks for "B": the late answer for "A" differs from `state.request`, and the same
 * state object comes back, so nothing rerenders. Payloads are compared by content, so an equal
 * copy fits. An outcome without a request is taken as it is, while a state without one accepts no
 * outcome that names a request.
 */
const settled = <Request, State extends GroupNaming<Request>>(
  state: State,
  request: Request | undefined,
  outcome: Partial<State>,
): State => (request !== undefined && !deepEqual(request, state.request) ? state : { ...state, ...outcome });

/**
 * The spread below is shallow, so `changed` shares this `failures` array. Neither constant may be
 * altered in place.
 */
const created: GroupEditAnswer = { success_count: 0, fq_dg_path: '', failures: [] };
const changed: GroupEditAnswer = { ...created, name: '' };

/**
 * The plain mapping from answer to state is left undefined, since the outcome has to be checked
 * against the current state first. The handlers do that through `settled`.
 */
export const createDeviceGroup = creation.slice<GroupNaming<ActionOf<typeof Actions.createGroup>['payload']>>(
  { response: created, error: '' },
  undefined,
  on => {
    // The request has to be stored at the start; without it `settled` would turn away the answer
    // that belongs to it.
    on(Actions.createGroup, (state, { payload }) => ({ ...state, status: 'PROGRESS', request: payload }));
    on(Actions.handleCreateGroupSuccess, (state, { payload, request }) =>
      settled(state, request, { status: 'SUCCESS', response: payload }),
    );
    on(Actions.handleCreateGroupFailure, (state, { error, request }) =>
      settled(state, request, { status: 'ERROR', error }),
    );
  },
);

export const editDeviceGroup = renaming.slice<GroupNaming<ActionOf<typeof Actions.editGroup>['payload']>>(
  { response: changed, error: '' },
  undefined,
  on => {
    on(Actions.editGroup, (state, { payload }) => ({ ...state, status: 'PROGRESS', request: payload }));
    // The answer of a renaming arrives as `data`, that of a creation as `payload`.
    on(Actions.handleEditGroupSuccess, (state, { data, request }) =>
      settled(state, request, { status: 'SUCCESS', response: data }),
    );
    on(Actions.handleEditGroupFailure, (state, { error, request }) =>
      settled(state, request, { status: 'ERROR', error }),
    );
  },
);

/**
 * Nothing is compared here: the latest answer simply becomes the response.
 */
export const deleteDeviceGroup = deletion.slice<{ response: GroupDeleteAnswer }>(
  { response: { code: '', message: '' } },
  ({ data }) => ({ response: data }),
);
export const moveDeviceToGroup = sensorMove.slice({ response: changed }, ({ payload }) => ({ response: payload }));
export const moveGroupToGroup = groupMove.slice({ response: changed }, ({ payload }) => ({ response: payload }));
