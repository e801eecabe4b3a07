/*
 * Shows a button for each action that the selected asset offers and starts that action when it is
 * pressed. selectionActions decides from the asset, the user's rights and the role name which
 * buttons appear; one table gives their looks and another their handlers. The deletion of a sensor
 * is confirmed and requested here, while editing, copying and the deletion of groups and
 * powertrains are handed to the host through props. The offered actions also govern open
 * questions: once deletion is no longer offered for the asset, its question is dismissed.
 */
import { useEffect } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTText } from '@/components/kit/VTText/VTText';
import { Colors } from '@/components/theme/Colors';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { useSlugContext } from '@/core/contexts';
import { askBeforeDeletion } from '@/core/feedback/askBeforeDeletion';
import {
  DIALOG_DELETE_DEVICE,
  DIALOG_DELETE_GROUP,
  DIALOG_DELETE_POWERTRAIN,
  dismissDialog,
} from '@/core/feedback/dialogs';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { usePermissionContext } from '@/core/identity/rights';
import { DeleteDeviceActions } from '@/features/device/records/public';
import { selectUserSelf } from '@/features/organisation/public';
import {
  MergedAssetListActions,
  nameNow,
  selectSelectedAssets,
  type DeviceNode,
  type GroupNode,
} from '@/features/device/assets/public';
import { DeviceListTestIDs } from '@/features/device/groups/public';
import { SelectionPanel } from './SelectionPanel';
import { type SelectionAction, selectionActions } from './selectionActions';

interface EditMoveDeleteProps {
  onMovePressed: () => void;
  deleteGroupClicked: (group: GroupNode) => void;
  deletePowertrainClicked: (powertrain: GroupNode) => void;
  editGroupClicked: (group: GroupNode) => void;
  copyClicked: (powertrain: GroupNode) => void;
  /**
   * Called by the Cancel button and also after the user has confirmed the deletion of a sensor.
   */
  cancelMoveHereAndSelection: () => void;
}

/**
 * Being a Record over SelectionAction, it fails to compile when a new action has no entry. The
 * testID also serves as the accessibility label.
 */
const looks: Record<SelectionAction, { title: string; icon: string; testID: string }> = {
  edit: { title: 'Edit', icon: 'pencil-outline', testID: DeviceListTestIDs.BTN_EDIT_GROUP },
  delete: { title: 'Delete', icon: 'delete-outline', testID: DeviceListTestIDs.BTN_DELETE_GROUP },
  move: { title: 'Move', icon: 'folder-move-outline', testID: DeviceListTestIDs.BTN_MOVE_GROUP },
  copy: { title: 'Copy', icon: 'content-copy', testID: DeviceListTestIDs.BTN_COPY_PT },
  cancel: { title: 'Cancel', icon: 'close', testID: DeviceListTestIDs.BTN_CANCEL_EDIT },
};

/**
 * Stands in while the permissions are missing, so the user counts as having no rights: a plain
 * group then offers just move and cancel.
 */
const noRights: readonly string[] = [];

/** The question whether to delete an asset goes when it is no longer selected, or was set up meanwhile. */
const useQuestionsAbout = (deletableId?: number | string) => {
  // The work is done in the cleanup of the effect, not in its body. React runs it when the id
  // changes, when it becomes undefined and on unmount. If sensor 7 stops being deletable, the id
  // goes from 7 to undefined and the question about 7 is dismissed. All three dialog ids are
  // covered, because the hook isn't told which kind of asset it was.
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (deletableId === undefined) return;
    return () => {
      for (const id of [DIALOG_DELETE_DEVICE, DIALOG_DELETE_GROUP, DIALOG_DELETE_POWERTRAIN])
        dispatch(dismissDialog({ id }));
    };
  }, [dispatch, deletableId]);
};

export const EditMoveDelete = (props: EditMoveDeleteProps) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  // Just the first selected asset counts; with an empty selection it is undefined and only Cancel
  // is offered.
  const asset = useAppSelector(state => selectSelectedAssets(state)[0]);
  const roleName = useAppSelector(state => selectUserSelf(state).self?.role?.name);
  const rights = usePermissionContext().permissions ?? noRights;

  const offered = selectionActions(asset, { rights, roleName });
  // The id is passed on only while deletion is offered, so a change of rights or status closes the
  // question just as a new selection does.
  useQuestionsAbout(offered.includes('delete') ? asset?.id : undefined);

  const askToDeleteDevice = (sensor: DeviceNode) => {
    const { id, name } = sensor;
    // Runs once the user confirms. The selection is dropped right after the request is dispatched,
    // without waiting for its answer.
    const remove = () => {
      if (slug) dispatch(DeleteDeviceActions.deleteDeviceProgress({ slug, deviceId: id }));
      props.cancelMoveHereAndSelection();
    };
    const message = 'Are you sure you want to delete the sensor?';
    // The name is passed along with nameNow, so that the question can follow a rename while it is
    // open.
    dispatch(askBeforeDeletion({ id: DIALOG_DELETE_DEVICE, message, name, nameNow: nameNow(sensor), remove }));
  };

  // A powertrain is a group too, so sensors are sorted out first and plain groups next. A
  // powertrain without a powertrain_id can't be named to the host, and the press then does
  // nothing.
  const startDeletion = () => {
    if (!asset) return;
    if (!asset.is_group) askToDeleteDevice(asset);
    else if (!asset.is_powertrain) props.deleteGroupClicked(asset);
    else if (asset.powertrain_id) props.deletePowertrainClicked(asset);
  };

  // The store is told before the host, so onMovePressed runs after the move has been recorded
  // there.
  const startMove = () => {
    dispatch(MergedAssetListActions.moveDeviceGroupToAssetList());
    props.onMovePressed();
  };

  const press: Record<SelectionAction, () => void> = {
    // The check on is_group narrows the type for the host's callback; selectionActions doesn't
    // offer edit for sensors anyway.
    edit: () => asset?.is_group && props.editGroupClicked(asset),
    delete: startDeletion,
    move: startMove,
    copy: () => asset?.is_group && props.copyClicked(asset),
    cancel: props.cancelMoveHereAndSelection,
  };

  return (
    <SelectionPanel height={140}>
      {offered.map(name => {
        const { title, icon, testID } = looks[name];
        const act = () => {
          VTHapticFeedback.light();
          press[name]();
        };
        return (
          <TouchableOpacity
            key={name}
            onPress={act}
            style={styles.button}
            testID={testID}
            accessibilityLabel={testID}
            accessibilityRole="button"
          >
            <VTIcon type="MaterialCommunityIcons" name={icon} size={24} color={Colors.secondaryText} />
            <VTText color={Colors.secondaryText}>{title}</VTText>
          </TouchableOpacity>
        );
      })}
    </SelectionPanel>
  );
};

const styles = StyleSheet.create({
  button: { flex: 1, height: 64, alignItems: 'center', justifyContent: 'center', gap: 4 },
});
