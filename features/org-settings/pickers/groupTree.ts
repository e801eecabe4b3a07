import { useEffect } from 'react';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import {
  type AssetListNode,
  type AssetTreeNode,
  DeviceAndGroupListActions,
  selectGroupListStatus,
  transformDeviceGroupToTreeNodes,
} from '@/features/device/assets/public';

export type GroupTreeNode = AssetTreeNode<'suborg_uuid' | 'is_powertrain'>;

/** Groups as these screens list them: each below its parent, also those without sensors. */
export const groupTreeOf = (groups: readonly AssetListNode[]): GroupTreeNode[] =>
  transformDeviceGroupToTreeNodes(groups, {
    includeEmptyGroups: true,
    includeNodeKeys: ['suborg_uuid', 'is_powertrain'],
  });

/** The asset list brings the groups as a rule; who comes here first asks for them. */
export const useGroupListRequest = (): void => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const status = useAppSelector(selectGroupListStatus);
  useEffect(() => {
    if (slug && status === 'INIT') dispatch(DeviceAndGroupListActions.getGroupList(slug));
  }, [dispatch, slug, status]);
};
