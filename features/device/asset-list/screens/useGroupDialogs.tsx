// What the selection bar starts for groups and powertrains: dialogs, and the powertrain's editor.
import { useEffect, useRef } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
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
import { useAppDispatch, useAppSelector } from '@/core/store';
import {
  DeletePowertrainActions,
  GetPowertrainActions,
  PowertrainActions,
  type PowertrainMode,
} from '@/features/device/powertrain/public';
import { DeviceAndGroupListActions, type GroupNode } from '@/features/device/assets/public';
import { CreateEditGroupDialogContents } from '../groups/CreateEditGroupDialogContents';
import { DeviceListTestIDs } from '../testIds';

/** Fetches a powertrain and hands it to its editor. */
const usePowertrainEditor = (navigation: OpensScreens) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const pendingMode = useRef<PowertrainMode>('add');
  const fetched = useAppSelector(state => state.features.devices.powertrain.getPowertrain);
  const latest = useLatestRef(navigation);

  useEffect(() => {
    const { status, powertrain } = fetched;
    const mode = pendingMode.current;
    if (status === 'ERROR') pendingMode.current = 'add';
    if (status !== 'SUCCESS' || !powertrain || mode === 'add') return;
    // Other screens fetch powertrains too: their answers must not open a second editor here.
    pendingMode.current = 'add';
    dispatch(PowertrainActions.setCurrentPowertrain(powertrain, mode));
    latest.current.navigate('CreatePowertrainContainer', { ...powertrain, mode });
  }, [fetched, dispatch, latest]);

  return (group: GroupNode, mode: PowertrainMode) => {
    if (!slug || !group.powertrain_id) return;
    pendingMode.current = mode;
    dispatch(GetPowertrainActions.getPowertrain(slug, group.powertrain_id));
  };
};

export const useGroupDialogs = (navigation: OpensScreens, clearSelection: () => void) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const openEditor = usePowertrainEditor(navigation);

  const deleteGroupClicked = (fq_dg_path: string) => {
    const remove = () => slug && dispatch(DeviceAndGroupListActions.deleteGroup({ slug, fq_dg_path }));
    dispatch(
      askBeforeDeletion({ id: DIALOG_DELETE_GROUP, message: 'Are you sure you want to delete the group?', remove }),
    );
  };

  const deletePowertrainClicked = ({ powertrain_id }: GroupNode) => {
    const remove = () => {
      VTHapticFeedback.light();
      clearSelection();
      if (slug && powertrain_id)
        dispatch(DeletePowertrainActions.deletePowertrain({ slug, powertrainId: String(powertrain_id) }));
    };
    const message = 'Are you sure you want to delete the powertrain?';
    const { BTN_DELETE: removeTestID, BTN_CANCEL: cancelTestID } = DeviceListTestIDs;
    dispatch(askBeforeDeletion({ id: DIALOG_DELETE_POWERTRAIN, message, remove, removeTestID, cancelTestID }));
  };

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

  const copyClicked = (group: GroupNode) => {
    if (!slug || !group.is_powertrain || !group.powertrain_id) return;
    clearSelection();
    openEditor(group, 'copy');
  };

  return { deleteGroupClicked, deletePowertrainClicked, editGroupClicked, copyClicked };
};
