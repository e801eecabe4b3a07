import type { AlertLevel } from '@/core/records/device';
import { type AssetListNode, type GroupNode, transformDeviceGroupToTreeNodes } from '@/features/device/assets/public';
import {
  filterNodesByAlertLevel,
  type OwnerNameOf,
  type PowertrainTreeNode,
  processTransformedDeviceTreeData,
} from './treeData';

/** One tree for each; "ALERT_ALL" is the whole one. */
export const treeFilters = ['ALERT_ALL', 'ALERT_FATAL', 'ALERT_ERROR', 'ALERT_NONE'] as const;
export type TreeFilter = (typeof treeFilters)[number];
export type PowertrainTrees = Readonly<Record<TreeFilter, readonly PowertrainTreeNode[]>>;

/**
 * Only groups stand in these trees. Most messages are about sensors: then the list of groups stays the same one, and the
 * trees needn't be built again.
 */
export const groupsIn = (assets: readonly AssetListNode[], before: readonly GroupNode[]): readonly GroupNode[] => {
  const groups = assets.filter((node): node is GroupNode => node.is_group);
  const isSame = groups.length === before.length && groups.every((group, place) => group === before[place]);
  return isSame ? before : groups;
};

export const buildTrees = (groups: readonly GroupNode[], ownerNameOf: OwnerNameOf): PowertrainTrees => {
  const options = { includeEmptyGroups: true, includeAllKeys: true };
  const nested = transformDeviceGroupToTreeNodes(groups, options) as PowertrainTreeNode[];
  const whole = processTransformedDeviceTreeData(nested, ownerNameOf);
  const having = (level: AlertLevel) => filterNodesByAlertLevel(whole, level);
  return {
    ALERT_ALL: whole,
    ALERT_FATAL: having('ALERT_FATAL'),
    ALERT_ERROR: having('ALERT_ERROR'),
    ALERT_NONE: having('ALERT_NONE'),
  };
};
