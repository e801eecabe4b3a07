// Where a group or powertrain may go.
import { segmentsOf } from '@/core/records/groupPaths';
import {
  type AssetListNode,
  type AssetTreeNode,
  getFilteredDeviceGroupList,
  type GroupNode,
  transformDeviceGroupToTreeNodes,
} from '@/features/device/assets/public';

export type MoveTargetNode = AssetTreeNode<'fq_dg_path' | 'suborg_uuid'>;

export const parentPathOf = (path: string): string => segmentsOf(path).slice(0, -1).join('.');

/**
 * Groups of the same owner, below a root that stands for the top of the tree. The parts of powertrains take in
 * only what belongs to a powertrain already: anything else would vanish from the powertrains' tree.
 */
export const moveTargets = (assets: readonly AssetListNode[], moved: GroupNode): MoveTargetNode[] => {
  const groups = getFilteredDeviceGroupList(assets, '', '', [moved], true).filter(
    node => node.is_group && node.moveEnabled && (!node.is_asset || moved.is_in_powertrain),
  );
  const children = transformDeviceGroupToTreeNodes(groups, {
    includeEmptyGroups: true,
    includeNodeKeys: ['fq_dg_path', 'suborg_uuid'],
  });
  return [{ id: 'asset', name: 'Asset', fq_dg_path: '', children }];
};

type Moved = Pick<GroupNode, 'fq_dg_path' | 'is_in_powertrain'>;

/** Not to where it is, and not into itself. */
export const canMoveTo = (target: string, { fq_dg_path: path, is_in_powertrain }: Moved): boolean => {
  if (target === parentPathOf(path)) return false;
  return is_in_powertrain || (target !== path && !target.startsWith(`${path}.`));
};
