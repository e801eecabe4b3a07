/*
 * Renders the selection bar together with the dialog host and checks that an open deletion
 * question keeps up with the store. One sensor is loaded and selected, its deletion is asked
 * about, and then two patches arrive as if from elsewhere. The first must change the name in the
 * question, the second must take away both the question and the button.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { VTModalController } from '@/components/hosts/dialogs/VTModalController';
import { DIALOG_DELETE_DEVICE, dismissDialog, type DialogRecord, SHOW_DIALOG } from '@/core/feedback/dialogs';
import { DEVICE } from '@/core/identity/rightNames';
import { AccessControl } from '@/core/identity/rights';
import {
  buildAssetList,
  DeviceAndGroupListActions as Lists,
  MergedAssetListActions as Merged,
} from '@/features/device/assets/public';
import { DeviceListTestIDs } from '@/features/device/groups/public';
import { renderInApp } from '@/test/render';
import { sampleDevice } from '@/test/sampleSite';
import { EditMoveDelete } from './EditMoveDelete';

it('asks about a sensor by the name that it has now, and no longer once somebody else has set it up', () => {
  // Deletion is offered only with this status and the DEVICE.DELETE right together; without either
  // there would be no button to press.
  const sensor = sampleDevice(7, '', { name: 'Pump 7', provisioning_status: 'NEVER-PROVISIONED' });
  const nothing = () => {};
  const { dispatch, dispatched } = renderInApp(
    <AccessControl value={{ permissions: [DEVICE.DELETE], setPermissions: nothing }}>
      <EditMoveDelete
        onMovePressed={nothing}
        deleteGroupClicked={nothing}
        deletePowertrainClicked={nothing}
        editGroupClicked={nothing}
        copyClicked={nothing}
        cancelMoveHereAndSelection={nothing}
      />
      <VTModalController />
    </AccessControl>,
    {
      before: [
        Lists.handleGroupListSuccess({ results: [] }),
        Lists.handleDeviceListSuccess({ results: [sensor] }),
        Merged.addDeviceGroupToSelectedList(buildAssetList([], [sensor])),
      ],
    },
  );
  fireEvent.press(screen.getByTestId(DeviceListTestIDs.BTN_DELETE_GROUP));
  // The question must be the last action dispatched by the press, hence at(-1).
  const { type, payload } = dispatched.at(-1) as unknown as { type: string; payload: DialogRecord };
  expect([type, payload.message]).toEqual([SHOW_DIALOG, expect.stringContaining('Pump 7')]);
  act(() => dispatch(Merged.updateDeviceInAssetList([{ id: 7, name: 'Motor 7' }])));
  // The dialog isn't opened again in between, so the new name has to come from the store and not
  // from the message that was dispatched.
  expect(screen.getByText(/^Are you sure .*\s+Motor 7$/)).toBeTruthy();
  // With this status 'delete' drops out of the offered actions, the id given to useQuestionsAbout
  // becomes undefined, and its cleanup dismisses the question.
  act(() => dispatch(Merged.updateDeviceInAssetList([{ id: 7, provisioning_status: 'PROV-IN-PROGRESS' }])));
  expect(dispatched).toContainEqual(dismissDialog({ id: DIALOG_DELETE_DEVICE }));
  expect(screen.queryByTestId(DeviceListTestIDs.BTN_DELETE_GROUP)).toBeNull();
});
