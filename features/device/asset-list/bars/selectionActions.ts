// Which actions the selected asset offers. Rights alone don't decide: a sensor at work can't be deleted,
// and a part of a machine moves only with the machine.
import { DEVICE } from '@/core/identity/rightNames';
import type { AssetListNode } from '@/features/device/assets/public';

export type SelectionAction = 'edit' | 'delete' | 'move' | 'copy' | 'cancel';

interface Actor {
  /** Names of the rights that the user has. */
  rights: readonly string[];
  roleName?: string;
}

const machineParts = new Set<string>(['prime_mover', 'drive_train', 'final_drive']);

const canDelete = (asset: AssetListNode, has: (right: string) => boolean): boolean => {
  if (!asset.is_group) {
    return has(DEVICE.DELETE) && asset.provisioning_status === 'NEVER-PROVISIONED' && asset.device_profile_uuid !== '';
  }
  if (asset.is_powertrain) return has(DEVICE.DELETE_POWERTRAIN);
  const isPart = asset.asset_type && machineParts.has(asset.asset_type);
  return has(DEVICE.DELETE_GROUP) && (asset.is_in_powertrain || !isPart);
};

export const selectionActions = (asset: AssetListNode | undefined, { rights, roleName }: Actor): SelectionAction[] => {
  if (!asset) return ['cancel'];
  const has = (right: string) => rights.includes(right);
  const isPowertrain = asset.is_group && asset.is_powertrain;
  const offered: Record<SelectionAction, boolean> = {
    edit: asset.is_group && has(isPowertrain ? DEVICE.UPDATE_POWERTRAIN : DEVICE.UPDATE_GROUP),
    delete: canDelete(asset, has),
    move: roleName !== 'User' && !(asset.asset_type && machineParts.has(asset.asset_type)),
    copy: Boolean(isPowertrain) && has(DEVICE.CREATE_POWERTRAIN),
    cancel: true,
  };
  return (Object.keys(offered) as SelectionAction[]).filter(name => offered[name]);
};
