import { DEVICE } from '@/core/identity/rightNames';
import type { AssetListNode } from '@/features/device/assets/public';

/** An asset can only be selected by users with one of these rights: others could do nothing with it. */
const selectingRights: readonly string[] = [
  DEVICE.UPDATE_GROUP,
  DEVICE.DELETE_GROUP,
  DEVICE.CREATE_POWERTRAIN,
  DEVICE.DELETE_POWERTRAIN,
  DEVICE.UPDATE_POWERTRAIN,
  DEVICE.DELETE,
];

/** Sensors that have a unit stay where they are; those of a machine can only be deleted. */
export const isSelectable = (asset: AssetListNode, rights: readonly string[]): boolean => {
  if (!selectingRights.some(right => rights.includes(right))) return false;
  if (asset.is_group) return true;
  return (
    asset.provisioning_status === 'NEVER-PROVISIONED' && (!asset.is_in_powertrain || rights.includes(DEVICE.DELETE))
  );
};
