import { useMemo, useState } from 'react';
import { useAppSelector } from '@/core/store';
import { selectAssetList, selectAssetListStatus, type GroupNode } from '@/features/device/assets/public';
import { selectUserGroups } from '../../selectors';

interface GroupsOfUser {
  /** Every group that users can belong to. */
  groups: readonly GroupNode[];
  joined: readonly GroupNode[];
}

const nothing: GroupsOfUser = { groups: [], joined: [] };

/** Empty until both lists are complete; while they are read again, what was known stays. */
export const useGroupsOfUser = (userId: string): GroupsOfUser => {
  const nodes = useAppSelector(selectAssetList);
  const isTreeReady = useAppSelector(selectAssetListStatus) === 'SUCCESS';
  const { status, userGroupList } = useAppSelector(selectUserGroups);
  const isReady = isTreeReady && status === 'SUCCESS';
  const found = useMemo(() => {
    if (!isReady) return undefined;
    const groups = nodes.filter((node): node is GroupNode => node.is_group && node.is_asset === false);
    const joinedIds = new Set(
      userGroupList.flatMap(({ user_uuid, asset_id }) => (user_uuid === userId ? [String(asset_id)] : [])),
    );
    return { groups, joined: groups.filter(({ id }) => joinedIds.has(id)) };
  }, [isReady, nodes, userGroupList, userId]);
  const [known, setKnown] = useState(nothing);
  if (found && found !== known) setKnown(found);
  return found ?? known;
};
