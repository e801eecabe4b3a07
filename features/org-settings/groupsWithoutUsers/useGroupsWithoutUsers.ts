import { useEffect, useMemo } from 'react';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import {
  DeviceAndGroupListActions,
  selectAssetList,
  selectAssetListStatus,
  selectGroupListStatus,
  transformDeviceGroupToTreeNodes,
} from '@/features/device/asset-list/public';
import { selectOrphanGroups } from '../selectors';
import { OrphanGroupActions } from './actions';

export interface GroupWithoutUsers {
  id: string;
  name: string;
  suborg_uuid?: string;
  is_powertrain?: boolean;
  children?: GroupWithoutUsers[];
}

const nodeOptions = { includeEmptyGroups: true, includeNodeKeys: ['suborg_uuid', 'is_powertrain'] };

export const useGroupsWithoutUsers = () => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const { status, orphanGroupList } = useAppSelector(selectOrphanGroups);
  const isTreeReady = useAppSelector(selectAssetListStatus) === 'SUCCESS';
  const groupListStatus = useAppSelector(selectGroupListStatus);
  const nodes = useAppSelector(selectAssetList);

  useEffect(() => {
    if (slug) dispatch(OrphanGroupActions.getOrphanGroupList(slug));
  }, [dispatch, slug]);
  useEffect(() => {
    if (slug && groupListStatus === 'INIT') dispatch(DeviceAndGroupListActions.getGroupList(slug));
  }, [dispatch, slug, groupListStatus]);

  const tree = useMemo(() => {
    if (!isTreeReady || status !== 'SUCCESS') return [];
    const ids = new Set(orphanGroupList.map(({ id }) => String(id)));
    const groups = nodes.filter(node => node.is_group && ids.has(node.id));
    return transformDeviceGroupToTreeNodes(groups, nodeOptions) as GroupWithoutUsers[];
  }, [isTreeReady, status, nodes, orphanGroupList]);
  return { status, tree };
};
