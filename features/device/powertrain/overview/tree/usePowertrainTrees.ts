import { useMemo } from 'react';
import { useSlugContext } from '@/core/contexts';
import type { AlertLevel } from '@/core/records/device';
import { useAppSelector } from '@/core/store';
import { getOrgSubOrgNameFromUUID } from '@/core/utils/orgs';
import { useSelectedOrgName } from '@/features/device/asset-status/views';
import {
  type GroupNode,
  selectAssetList,
  selectCachedDevices,
  transformDeviceGroupToTreeNodes,
} from '@/features/device/assets/public';
import { selectSubOrgList } from '@/features/organisation/public';
import {
  filterNodesByAlertLevel,
  type GroupTreeNode,
  indexProvisioning,
  type PowertrainTreeNode,
  processTransformedDeviceTreeData,
} from './treeData';

/** One tree for each; "ALERT_ALL" is the whole one. */
export const treeFilters = ['ALERT_ALL', 'ALERT_FATAL', 'ALERT_ERROR', 'ALERT_NONE'] as const;
export type TreeFilter = (typeof treeFilters)[number];
export type PowertrainTrees = Readonly<Record<TreeFilter, readonly PowertrainTreeNode[]>>;

const noTrees: PowertrainTrees = { ALERT_ALL: [], ALERT_FATAL: [], ALERT_ERROR: [], ALERT_NONE: [] };

export const usePowertrainTrees = (): PowertrainTrees => {
  const { slug } = useSlugContext();
  const assets = useAppSelector(selectAssetList);
  const devices = useAppSelector(selectCachedDevices);
  const subOrgs = useAppSelector(state => selectSubOrgList(state).subOrgList);
  const orgName = useSelectedOrgName();
  const index = useMemo(() => indexProvisioning(devices), [devices]);

  return useMemo(() => {
    if (!slug || assets.length === 0) return noTrees;
    // Sensors never stand in this tree: leaving them out first spares copying thousands of records.
    const groups = assets.filter((node): node is GroupNode => node.is_group);
    const nested: GroupTreeNode[] = transformDeviceGroupToTreeNodes(groups, {
      includeEmptyGroups: true,
      includeAllKeys: true,
    }) as GroupTreeNode[];
    const whole = processTransformedDeviceTreeData(nested, index, uuid =>
      getOrgSubOrgNameFromUUID(uuid, subOrgs, slug, orgName),
    );
    const having = (level: AlertLevel) => filterNodesByAlertLevel(whole, level);
    return {
      ALERT_ALL: whole,
      ALERT_FATAL: having('ALERT_FATAL'),
      ALERT_ERROR: having('ALERT_ERROR'),
      ALERT_NONE: having('ALERT_NONE'),
    };
  }, [slug, assets, index, subOrgs, orgName]);
};
