import { transformDeviceGroupToTreeNodes } from '../tree/treeNodes';
import type { AssetListNode } from '../types';

export interface GroupPickerNode {
  id: string;
  name: string;
  fq_dg_path: string;
  suborg_uuid?: string;
  children?: GroupPickerNode[];
}

/** Nothing is created inside machines; a group that doesn't say what it is may be one. */
const isPlainGroup = (node: AssetListNode) => node.is_group && node.is_asset === false && node.is_powertrain === false;

/** The tree of all groups that can hold a new one. */
export const pickableGroups = (nodes: readonly AssetListNode[]): GroupPickerNode[] =>
  transformDeviceGroupToTreeNodes(nodes.filter(isPlainGroup), { includeEmptyGroups: true, includeAllKeys: true }) as unknown as GroupPickerNode[];
