import {
  type AssetTreeNode,
  transformDeviceGroupToTreeNodes,
  type AssetListNode,
} from '@/features/device/assets/public';

export type GroupPickerNode = AssetTreeNode<'fq_dg_path' | 'suborg_uuid'>;

/** Nothing is created inside machines; a group that doesn't say what it is may be one. */
const isPlainGroup = (node: AssetListNode) => node.is_group && node.is_asset === false && node.is_powertrain === false;

/** The tree of all groups that can hold a new one. */
export const pickableGroups = (nodes: readonly AssetListNode[]): GroupPickerNode[] =>
  transformDeviceGroupToTreeNodes(nodes.filter(isPlainGroup), {
    includeEmptyGroups: true,
    includeNodeKeys: ['fq_dg_path', 'suborg_uuid'],
  });
