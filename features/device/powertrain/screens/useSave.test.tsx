/*
 * Runs useSave in a bare component and feeds it the cloud's answers by hand. Successes that arrive
 * before this editor has sent anything must not close it, while the one after its own save must do
 * so exactly once.
 */
import { act } from '@testing-library/react-native';
import { renderInApp } from '@/test/render';
import { CreatePowertrainActions as Create, EditPowertrainActions as Edit } from '../cloud/actions';
import { PowertrainActions } from '../form/actions';
import { savedPowertrain } from '../testing/savedPowertrain';
import { useSave } from './useSave';

test('an editor closes with its own save, not with that of an editor that was left before', () => {
  const leave = jest.fn();
  const hands = { save: () => {} };
  const Editor = () => {
    // Each render copies the newest save into hands, so the test can press it from outside the
    // component.
    Object.assign(hands, useSave(savedPowertrain, leave));
    return null;
  };
  const load = [
    PowertrainActions.setCurrentPowertrain(savedPowertrain, 'edit'),
    ...savedPowertrain.assets.map(({ mount_points }, place) =>
      PowertrainActions.addAllMountpoints(
        place,
        mount_points.map(name => ({ name, isSelected: true })),
      ),
    ),
  ];
  // The create request already stands at success when the editor mounts, as if an earlier editor
  // had left it there.
  const { dispatch, dispatched } = renderInApp(<Editor />, {
    before: [Create.createPowertrainSuccess({}), ...load],
    slug: { slug: 'acme' },
  });
  act(() => dispatch(Edit.editPowertrainSuccess({})));
  expect(leave).not.toHaveBeenCalled();

  // Without a changed field there would be no edit body, and save would show a toast instead of
  // sending.
  act(() => dispatch(PowertrainActions.modifyPowertrainFormValues('name', 'Mine')));
  act(() => hands.save());
  expect(dispatched.at(-1)).toMatchObject({ payload: { slug: 'acme', powertrainId: 7, before: savedPowertrain } });
  act(() => dispatch(Edit.editPowertrainSuccess({})));
  expect(leave).toHaveBeenCalledTimes(1);
});
