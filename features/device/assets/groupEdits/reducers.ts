// The outcome of each kind of group edit, for the screen that started it. The asset list itself
// changes only when the device service tells everybody.
import { type FetchStatus, reducerOf } from '@/core/reducer';
import { DeviceAndGroupListActions as Actions, type GroupDeleteAnswer, type GroupEditAnswer } from '../actions';

/**
 * Deletion has an answer of its own; the other edits share the default.
 */
interface GroupEditState<Answer = GroupEditAnswer> {
  status: FetchStatus;
  response: Answer;
}

export interface GroupNamingState extends GroupEditState {
  /** What the user reads at the name, or "". */
  error: string;
}

const created: GroupEditAnswer = { success_count: 0, fq_dg_path: '', failures: [] };
const changed: GroupEditAnswer = { success_count: 0, fq_dg_path: '', name: '', failures: [] };
/**
 * Without `as const` the status would widen to string and no longer fit FetchStatus when spread
 * into the initial states.
 */
const nothing = { status: 'INIT' } as const;

const initialCreate: GroupNamingState = { ...nothing, response: created, error: '' };
const initialEdit: GroupNamingState = { ...nothing, response: changed, error: '' };
const initialDelete: GroupEditState<GroupDeleteAnswer> = { ...nothing, response: { code: '', message: '' } };
/**
 * Both kinds of move start from this one object. That works because the handlers build new states
 * and never write into the old one.
 */
const initialMove: GroupEditState = { ...nothing, response: changed };

/**
 * Builds a handler that changes the status alone. Response and error stay as they were, so during
 * a second attempt the state still holds what the first one left. The type parameter keeps the
 * full state type, which lets the naming, deletion and move reducers share it.
 */
const withStatus =
  (status: FetchStatus) =>
  <State extends { status: FetchStatus }>(state: State): State => ({ ...state, status });

/**
 * The failure text is stored next to the status, because the form shows it at the name. A reset
 * hands back the initial object itself, so resetting an untouched state changes no reference.
 */
export const createDeviceGroup = reducerOf(initialCreate, on => {
  on(Actions.createGroup, withStatus('PROGRESS'));
  on(Actions.handleCreateGroupSuccess, (state, { payload }) => ({ ...state, status: 'SUCCESS', response: payload }));
  on(Actions.handleCreateGroupFailure, (state, { error }) => ({ ...state, status: 'ERROR', error }));
  on(Actions.CreateGroupResetState, () => initialCreate);
});

/**
 * Same course as creation, but the success action carries its answer in `data`.
 */
export const editDeviceGroup = reducerOf(initialEdit, on => {
  on(Actions.editGroup, withStatus('PROGRESS'));
  on(Actions.handleEditGroupSuccess, (state, { data }) => ({ ...state, status: 'SUCCESS', response: data }));
  on(Actions.handleEditGroupFailure, (state, { error }) => ({ ...state, status: 'ERROR', error }));
  on(Actions.editGroupResetState, () => initialEdit);
});

/**
 * A failure leaves only its status here; the text in the action isn't kept, as this state has no
 * field for it.
 */
export const deleteDeviceGroup = reducerOf(initialDelete, on => {
  on(Actions.deleteGroup, withStatus('PROGRESS'));
  on(Actions.handleDeleteGroupSuccess, (state, { data }) => ({ ...state, status: 'SUCCESS', response: data }));
  on(Actions.handleDeleteGroupFailure, withStatus('ERROR'));
  on(Actions.deleteGroupResetState, () => initialDelete);
});

/**
 * As with deletion, a failure is recorded by status alone, and the response stays that of the last
 * success or the initial one.
 */
export const moveDeviceToGroup = reducerOf(initialMove, on => {
  on(Actions.moveDevicesToGroup, withStatus('PROGRESS'));
  on(Actions.handleMoveDeviceToGroupSuccess, (state, { payload }) => ({
    ...state,
    status: 'SUCCESS',
    response: payload,
  }));
  on(Actions.handleMoveDeviceToGroupFailure, withStatus('ERROR'));
  on(Actions.resetMoveToGroupState, () => initialMove);
});

/**
 * Listens to its own actions, so a running group move doesn't touch the status of a device move,
 * though both begin with the same state.
 */
export const moveGroupToGroup = reducerOf(initialMove, on => {
  on(Actions.moveGroupToGroup, withStatus('PROGRESS'));
  on(Actions.handleMoveGroupToGroupSuccess, (state, { payload }) => ({
    ...state,
    status: 'SUCCESS',
    response: payload,
  }));
  on(Actions.handleMoveGroupToGroupFailure, withStatus('ERROR'));
  on(Actions.resetMoveGroupToGroupState, () => initialMove);
});
