/*
 * Renders the dialog's contents in a test app and plays the server's part by dispatching the
 * outcome actions itself. `open` gathers the helpers: typing and pressing go through the real
 * input and button, `answer` feeds an outcome into the store, and `feedback` reads the dismissals
 * from the recorded actions. An outcome counts only after `submit`, because the dialog ignores
 * answers it isn't waiting for. The cases cover the name rules, failures, foreign answers and the
 * deletion of the group.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { HIDE_DIALOG } from '@/core/feedback/dialogs';
import type { StoreAction } from '@/core/reducer';
import { renderInApp } from '@/test/render';
import { DeviceAndGroupListActions as Actions, MergedAssetListActions } from '@/features/device/assets/public';
import { sampleGroup } from '@/test/sampleSite';
import { DeviceListTestIDs } from '@/features/device/groups/public';
import { CreateEditGroupDialogContents } from './CreateEditGroupDialogContents';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Must equal the message that the component sets on the field, since the tests look it up by its
 * full text.
 */
const taken = 'Device group name already exists';

const open = ({ isCreateGroup = false, before = [] as StoreAction[] } = {}) => {
  const drawn = renderInApp(
    <CreateEditGroupDialogContents
      isCreateGroup={isCreateGroup}
      currentFQDGPath="12.34"
      currentGroupName={isCreateGroup ? '' : 'Pumps'}
    />,
    { slug: { slug: 'acme' }, before },
  );
  // A button without an accessibility state counts as ready.
  const isReady = () => !screen.getByTestId(DeviceListTestIDs.BTN_CREATE_GROUP).props.accessibilityState?.disabled;
  const type = (name: string) => fireEvent.changeText(screen.getByTestId(DeviceListTestIDs.INPUT_CREATE_GROUP), name);
  const submit = async (name: string) => {
    type(name);
    fireEvent.press(screen.getByTestId(DeviceListTestIDs.BTN_CREATE_GROUP));
    // The form validates asynchronously, so the name is sent only after pending promises have run.
    // Advancing by 0 ms lets them finish inside `act`.
    await act(() => jest.advanceTimersByTimeAsync(0));
  };
  const answer = (action: StoreAction) => act(() => drawn.dispatch(action));
  // Each dismissal gives one entry, so a dialog that was closed twice would show up as two.
  const feedback = () => drawn.dispatched.flatMap(({ type }) => (type === HIDE_DIALOG ? ['closed'] : []));
  return { ...drawn, isReady, type, submit, answer, feedback };
};

test('the name is sent without the blanks around it, once it differs', async () => {
  const dialog = open();
  expect(dialog.isReady()).toBe(false);
  dialog.type('Pumps 2');
  expect(dialog.isReady()).toBe(true);
  dialog.type('Pumps');
  expect(dialog.isReady()).toBe(false);
  await dialog.submit('  Fans ');
  expect(dialog.dispatched).toEqual([Actions.editGroup({ slug: 'acme', data: { name: 'Fans' }, fq_dg_path: '12.34' })]);
  // The field still differs from "Pumps" here, so only the unanswered request can be holding the
  // button back.
  expect(dialog.isReady()).toBe(false);
});

// Each name differs from "Pumps", so the button can be pressed and it is the rules that refuse.
// Three blanks pass `required` and are caught by `validate`; 65 letters are one over the limit.
test.each([
  ['', 'Enter group name'],
  ['   ', 'Invalid Group name'],
  ['x'.repeat(65), 'Maximum 64 characters are allowed'],
])('the name "%s" is refused', async (name, message) => {
  const dialog = open();
  await dialog.submit(name);
  expect(screen.getByText(message)).toBeTruthy();
  expect(dialog.dispatched).toEqual([]);
});

// A rename recognises a taken name by "already exists", a creation by "400". Other failures leave
// the rename dialog open but close the creation dialog.
test.each([
  ['a rename to a taken name', false, 'Error: it already exists', true, []],
  ['a rename that fails otherwise', false, 'Error: no network', false, []],
  ['a creation with a taken name', true, 'Error: 400: taken', true, []],
  ['a creation that fails otherwise', true, 'Error: no network', false, ['closed']],
])('%s', async (_, isCreateGroup, error, isAtField, expected) => {
  const dialog = open({ isCreateGroup });
  await dialog.submit('Fans');
  dialog.answer(isCreateGroup ? Actions.handleCreateGroupFailure(error) : Actions.handleEditGroupFailure(error));
  expect(screen.queryByText(taken) !== null).toBe(isAtField);
  expect(dialog.feedback()).toEqual(expected);
});

test('the message goes when another name is typed', async () => {
  const dialog = open();
  await dialog.submit('Fans');
  dialog.answer(Actions.handleEditGroupFailure('Error: it already exists'));
  dialog.type('Fans 2');
  // The new name is checked first, then the message folds away.
  await act(() => jest.advanceTimersByTimeAsync(0));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(screen.queryByText(taken)).toBeNull();
});

test('only its own answer closes the dialog', async () => {
  const slow = Actions.editGroup({ slug: 'acme', data: { name: 'Slow' }, fq_dg_path: '9' });
  // The store holds a success before the dialog opens, and that must not close it.
  const dialog = open({ before: [Actions.handleEditGroupSuccess({} as never)] });
  expect(dialog.feedback()).toEqual([]);
  await dialog.submit('Fans');
  // This success carries the request of another rename, so the dialog has to go on waiting for its
  // own.
  dialog.answer(Actions.handleEditGroupSuccess({} as never, slow.payload));
  expect(dialog.feedback()).toEqual([]);
  dialog.answer(Actions.handleEditGroupSuccess({} as never));
  expect(dialog.feedback()).toEqual(['closed']);
});

test('the dialog goes with its group', () => {
  const before = [
    Actions.handleGroupListSuccess({ results: [sampleGroup(12), sampleGroup(34, '12')] }),
    Actions.handleDeviceListSuccess({ results: [] }),
  ];
  const dialog = open({ before });
  // The dialog is about 12.34, so removing the entry of its parent 12 leaves it open.
  dialog.answer(MergedAssetListActions.deleteGroupFromList([{ fq_dg_path: '12' }]));
  expect(dialog.feedback()).toEqual([]);
  dialog.answer(MergedAssetListActions.deleteGroupFromList([{ fq_dg_path: '12.34' }]));
  expect(dialog.feedback()).toEqual(['closed']);
});
