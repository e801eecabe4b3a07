// Where a selected asset may be put down.
import { DeviceAndGroupListActions, type AssetListNode } from '@/features/device/assets/public';
import { isWithinPath, lastIdOf } from '@/core/records/groupPaths';

const parentId = (path: string) => path.split('.').at(-2) ?? '';

/**
 * Whether the asset is already in that group. The path of a sensor is that of its group, the path of a group ends in
 * its own id.
 */
export const liesIn = (asset: AssetListNode, targetId: string): boolean =>
  (asset.is_group ? parentId(asset.fq_dg_path) : lastIdOf(asset.fq_dg_path)) === targetId;

export const canMoveTo = (asset: AssetListNode, targetPath: string, isInPowertrain: boolean): boolean => {
  if (!asset.is_group && targetPath === '') return true;
  // A group inside itself would be lost from the tree.
  const isInsideItself = asset.is_group && targetPath !== '' && isWithinPath(targetPath, asset.fq_dg_path);
  return !isInPowertrain && !isInsideItself && !liesIn(asset, lastIdOf(targetPath));
};

export const moveTo = (targetPath: string, asset: AssetListNode, slug: string) => {
  const target = lastIdOf(targetPath);
  const { fq_dg_path: current_rel_dg_path } = asset;
  return asset.is_group
    ? DeviceAndGroupListActions.moveGroupToGroup({ slug, target_path: target, current_rel_dg_path })
    : DeviceAndGroupListActions.moveDevicesToGroup({
        slug,
        fq_dg_path: target,
        device_ids: [asset.id],
        current_rel_dg_path,
      });
};
