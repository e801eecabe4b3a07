// What can be done with a group or powertrain from its row.
import type { VTMenuItem } from '@/components/kit/VTMenu/VTMenu';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { useSlugContext } from '@/core/contexts';
import { askBeforeDeletion } from '@/core/feedback/askBeforeDeletion';
import { DIALOG_CREATE_EDIT_GROUP_NAME, DIALOG_DELETE_POWERTRAIN, showDialog } from '@/core/feedback/dialogs';
import type { OpensScreens } from '@/core/navigation';
import { useAppDispatch, useAppStore } from '@/core/store';
import { AccessPermit, useCheckAccess } from '@/core/identity/rights';
import { DEVICE } from '@/core/identity/rightNames';
import { CreateEditGroupDialogContents } from '@/features/device/groups/views';
import { DeviceAndGroupListActions, nameNow, selectPathNow } from '@/features/device/assets/public';
import { DeletePowertrainActions } from '../../cloud/actions';
import type { EditorParams } from '../../routes';
import { usePowertrainEditor } from '../../usePowertrainEditor';
import { useMoveSheet } from '../move/useMoveSheet';
import { isPowertrainDeletable } from '../stillDeletable';
import type { TreeContextValue } from './treeContext';
import type { PowertrainTreeNode } from './treeData';

const useDeletion = () => {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const { slug } = useSlugContext();
  return ({ id, name, powertrain_id, fq_dg_path: path }: PowertrainTreeNode) => {
    const remove = () => {
      VTHapticFeedback.light();
      if (!slug) return;
      dispatch(
        powertrain_id
          ? DeletePowertrainActions.deletePowertrain({ slug, powertrainId: String(powertrain_id) })
          : DeviceAndGroupListActions.deleteGroup({ slug, fq_dg_path: selectPathNow(store.getState(), path) }),
      );
    };
    const message = 'Are you sure you want to delete the Powertrain?';
    const isStillMeant = isPowertrainDeletable(id);
    dispatch(
      askBeforeDeletion({
        id: DIALOG_DELETE_POWERTRAIN,
        message,
        name,
        nameNow: nameNow({ id, is_group: true }),
        remove,
        isStillMeant,
      }),
    );
  };
};

const useRenaming = () => {
  const dispatch = useAppDispatch();
  return ({ fq_dg_path, name }: PowertrainTreeNode) => {
    const content = (
      <CreateEditGroupDialogContents isCreateGroup={false} currentFQDGPath={fq_dg_path} currentGroupName={name} />
    );
    dispatch(
      showDialog({ id: DIALOG_CREATE_EDIT_GROUP_NAME, isDismissible: true, customComponentJSXElement: content }),
    );
  };
};

export const useRowMenu = (navigation: OpensScreens, factsOf: TreeContextValue['factsOf']) => {
  const { slug } = useSlugContext();
  const canUpdate = useCheckAccess(DEVICE.UPDATE_POWERTRAIN) === AccessPermit.ALLOW;
  const canDelete = useCheckAccess(DEVICE.DELETE_POWERTRAIN) === AccessPermit.ALLOW;
  const canCreate = useCheckAccess(DEVICE.CREATE_POWERTRAIN) === AccessPermit.ALLOW;
  const openScreen = (params: EditorParams) =>
    navigation.navigate('PowertrainsStack', {
      screen: 'CreatePowertrainContainer',
      params: { ...params, navSource: 'powertrain_screen' },
    });
  const openEditor = usePowertrainEditor(openScreen);
  const remove = useDeletion();
  const rename = useRenaming();
  const move = useMoveSheet();

  return (node: PowertrainTreeNode): VTMenuItem[] => {
    const { is_powertrain: isPowertrain, powertrain_id } = node;
    const sensors = factsOf(node);
    const edit = () => {
      if (!slug) return;
      if (powertrain_id) openEditor(node, 'edit');
      else rename(node);
    };
    const entries: (VTMenuItem & { isShown?: boolean })[] = [
      { title: 'Move To', leadingIcon: 'folder-move-outline', onPress: () => move(node) },
      {
        title: isPowertrain ? 'Edit Powertrain' : 'Edit Group Name',
        leadingIcon: 'pencil-outline',
        isShown: canUpdate,
        onPress: edit,
      },
      {
        title: 'Delete Powertrain',
        leadingIcon: 'delete-outline',
        isShown: isPowertrain && canDelete,
        // Deleting the powertrain would delete what its sensors have measured.
        disabled: sensors.total_provisioned_count > 0 || sensors.total_deprovisioned_count > 0,
        onPress: () => remove(node),
      },
      {
        title: isPowertrain ? 'Copy Powertrain' : 'Create Powertrain',
        leadingIcon: isPowertrain ? 'content-copy' : 'plus',
        isShown: canCreate,
        onPress: () => (isPowertrain ? openEditor(node, 'copy') : openScreen({ mode: 'add' })),
      },
    ];
    return entries.filter(({ isShown = true }) => isShown).map(({ isShown: _, ...item }) => item);
  };
};
