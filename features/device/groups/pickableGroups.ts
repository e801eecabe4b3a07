import {
  type AssetTreeNode,
  transformDeviceGroupToTreeNodes,
  type AssetListNode,
} from '@/features/device/assets/public';

export type GroupPickerNode = AssetTreeNode<'fq_dg_path' | 'suborg_uuid'>;

/** Nothing can be created inside machines. A group without these two fields may be one, so it doesn't count. */
const isPlainGroup = (node: AssetListNode) => node.is_group && node.is_asset === false && node.is_powertrain === false;

/** The tree of all groups that can hold a new one. */
export const pickableGroups = (nodes: readonly AssetListNode[]): GroupPickerNode[] =>
  transformDeviceGroupToTreeNodes(nodes.filter(isPlainGroup), {
    includeEmptyGroups: true,
    includeNodeKeys: ['fq_dg_path', 'suborg_uuid'],
  });
