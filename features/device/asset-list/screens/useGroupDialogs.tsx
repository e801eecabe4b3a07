// What the selection bar starts for groups and powertrains: dialogs, and the powertrain's editor.
import { VTHapticFeedback } from '@/components/theme/haptics';
import { useSlugContext } from '@/core/contexts';
import { askBeforeDeletion } from '@/core/feedback/askBeforeDeletion';
import {
  DIALOG_CREATE_EDIT_GROUP_NAME,
  DIALOG_DELETE_GROUP,
  DIALOG_DELETE_POWERTRAIN,
  showDialog,
} from '@/core/feedback/dialogs';
import type { OpensScreens } from '@/core/navigation';
import { useAppDispatch, useAppStore } from '@/core/store';
import { DeletePowertrainActions, usePowertrainEditor } from '@/features/device/powertrain/public';
import { DeviceAndGroupListActions, type GroupNode, nameNow, selectPathNow } from '@/features/device/assets/public';
import { CreateEditGroupDialogContents } from '@/features/device/groups/views';
import { DeviceListTestIDs } from '@/features/device/groups/public';

/**
 * The four handlers it returns are spread onto the selection bar as props. Each takes the group it
 * is to act on, so the hook needs only a way to clear the selection, not the selection itself.
 */
export const useGroupDialogs = (navigation: OpensScreens, clearSelection: () => void) => {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const { slug } = useSlugContext();
  const openEditor = usePowertrainEditor(params => navigation.navigate('CreatePowertrainContainer', params));

  const deleteGroupClicked = (group: GroupNode) => {
    const { fq_dg_path: path, name } = group;
    const remove = () => {
      // Runs after the question was answered, not at the press. The group may have got another
      // path meanwhile, so the path is looked up again in the present state.
      const fq_dg_path = selectPathNow(store.getState(), path);
      clearSelection();
      if (slug) dispatch(DeviceAndGroupListActions.deleteGroup({ slug, fq_dg_path }));
    };
    const message = 'Are you sure you want to delete the group?';
    dispatch(askBeforeDeletion({ id: DIALOG_DELETE_GROUP, message, name, nameNow: nameNow(group), remove }));
  };

  const deletePowertrainClicked = (group: GroupNode) => {
    const { powertrain_id, name } = group;
    const remove = () => {
      VTHapticFeedback.light();
      clearSelection();
      // A powertrain is deleted by its id, which needs no second look at the path as a group's
      // deletion does. Without an id nothing is sent, though the selection is cleared.
      if (slug && powertrain_id)
        dispatch(DeletePowertrainActions.deletePowertrain({ slug, powertrainId: String(powertrain_id) }));
    };
    const message = 'Are you sure you want to delete the powertrain?';
    const { BTN_DELETE: removeTestID, BTN_CANCEL: cancelTestID } = DeviceListTestIDs;
    dispatch(
      askBeforeDeletion({
        id: DIALOG_DELETE_POWERTRAIN,
        message,
        name,
        nameNow: nameNow(group),
        remove,
        removeTestID,
        cancelTestID,
      }),
    );
  };

  // A powertrain with an id opens in its editor, and anything else gets the dialog for a new name.
  // The selection is kept in both cases: useSelection clears it once the rename has ended or the
  // powertrain edit has succeeded.
  const editGroupClicked = (group: GroupNode) => {
    if (slug && group.is_powertrain && group.powertrain_id) {
      openEditor(group, 'edit');
      return;
    }
    const content = (
      <CreateEditGroupDialogContents
        isCreateGroup={false}
        currentFQDGPath={group.fq_dg_path}
        currentGroupName={group.name}
      />
    );
    dispatch(
      showDialog({ id: DIALOG_CREATE_EDIT_GROUP_NAME, isDismissible: true, customComponentJSXElement: content }),
    );
  };

  // Clears the selection at once, unlike an edit: useSelection watches the statuses of renaming
  // and editing, and a copy is neither. Plain groups are ignored.
  const copyClicked = (group: GroupNode) => {
    if (!slug || !group.is_powertrain || !group.powertrain_id) return;
    clearSelection();
    openEditor(group, 'copy');
  };

  return { deleteGroupClicked, deletePowertrainClicked, editGroupClicked, copyClicked };
};
