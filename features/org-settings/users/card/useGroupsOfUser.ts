import { useMemo } from 'react';
import { useAppSelector } from '@/core/store';
import { selectAssetList, selectAssetListStatus, transformDeviceGroupToTreeNodes, type GroupNode } from '@/features/device/asset-list/public';
import type { PickerNode } from '../../pickers/CustomOrgGroupRowComponent';
import { selectUserGroups } from '../../selectors';

const nodeOptions = { includeEmptyGroups: true, includeNodeKeys: ['suborg_uuid', 'is_powertrain'] };

/** The groups that a user can belong to, and those he does; empty until both lists are complete. */
export const useGroupsOfUser = (userId: string) => {
  const nodes = useAppSelector(selectAssetList);
  const isTreeReady = useAppSelector(selectAssetListStatus) === 'SUCCESS';
  const { status, userGroupList } = useAppSelector(selectUserGroups);
  const isReady = isTreeReady && status === 'SUCCESS';
  return useMemo(() => {
    if (!isReady) return { tree: [] as PickerNode[], joined: [] as GroupNode[] };
    const groups = nodes.filter((node): node is GroupNode => node.is_group && node.is_asset === false);
    const joinedIds = new Set(userGroupList.flatMap(({ user_uuid, asset_id }) => (user_uuid === userId ? [String(asset_id)] : [])));
    return {
      tree: transformDeviceGroupToTreeNodes(groups, nodeOptions) as PickerNode[],
      joined: groups.filter(({ id }) => joinedIds.has(id)),
    };
  }, [isReady, nodes, userGroupList, userId]);
};
