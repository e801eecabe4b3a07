/*
 * Mounts an editor that does nothing but run useOwnForm and useUnsavedForm on a store already
 * holding the saved powertrain. The tests then change the form or unmount the editor, and look at
 * the leave callback, the form left behind and the flag for unsaved work.
 */
import { act, screen } from '@testing-library/react-native';
import { selectIsWorkUnsaved } from '@/core/feedback/unsavedWork';
import { renderInApp } from '@/test/render';
import { PowertrainActions as Actions } from '../form/actions';
import { selectPowertrainForm } from '../selectors';
import { savedPowertrain } from '../testing/savedPowertrain';
import { useOwnForm } from './useOwnForm';
import { useUnsavedForm } from './useUnsavedForm';

const open = () => {
  const leave = jest.fn();
  const Editor = () => {
    // The mode and id given here match the loaded form, so the editor starts as its owner and
    // leave isn't called on mount.
    useOwnForm({ ...savedPowertrain, mode: 'edit' }, leave);
    useUnsavedForm();
    return null;
  };
  const drawn = renderInApp(<Editor />, { before: [Actions.setCurrentPowertrain(savedPowertrain, 'edit')] });
  const form = () => selectPowertrainForm(drawn.state());
  return { ...drawn, leave, form };
};

test('an editor leaves an empty form behind', () => {
  const { leave, form } = open();
  expect(leave).not.toHaveBeenCalled();
  screen.unmount();
  expect(form()).toMatchObject({ mode: 'add', powertrainId: 0 });
});

test('an editor whose form another one has taken over goes, and leaves the form alone', () => {
  const { dispatch, leave, form } = open();
  // The saved powertrain has id 7. Loading 8 in the same mode is enough to end ownership, and the
  // cleanup on unmount must then skip its reset.
  act(() => dispatch(Actions.setCurrentPowertrain({ ...savedPowertrain, powertrain_id: 8 }, 'edit')));
  expect(leave).toHaveBeenCalledTimes(1);
  screen.unmount();
  expect(form()).toMatchObject({ mode: 'edit', powertrainId: 8 });
});

test('a link waits for what was entered, not for what the editor fills in itself', () => {
  const { dispatch, state } = open();
  const isUnsaved = () => selectIsWorkUnsaved(state() as never);
  // Mountpoints aren't among the entries useUnsavedForm compares, while the name is, so only the
  // second dispatch counts as work.
  act(() => dispatch(Actions.addAllMountpoints(0, [{ name: 'Inlet', isSelected: true }])));
  expect(isUnsaved()).toBe(false);
  act(() => dispatch(Actions.modifyPowertrainFormValues('name', 'Mill 2')));
  expect(isUnsaved()).toBe(true);
});
