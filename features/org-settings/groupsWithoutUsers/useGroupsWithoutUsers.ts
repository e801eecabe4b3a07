/*
 * Joins two answers of the cloud: the records of groups without users, and the asset list whose
 * nodes give those groups their place in a tree. The hook asks for the records whenever the slug
 * changes and reads them again quietly later on. `useTree` needs both answers before it builds
 * anything, and the two statuses become the flags that the screen shows.
 */
import { useEffect, useState } from 'react';
import { useAskedAgain } from '@/components/hooks/useAskedAgain';
import { useReadAgain } from '@/components/hooks/useReadAgain';
import { useSafeIsFocused } from '@/components/hooks/useSafeIsFocused';
import { useSlugContext } from '@/core/contexts';
import { reloading } from '@/core/reducer';
import { useAppDispatch, useAppSelector } from '@/core/store';
import {
  type AssetListNode,
  MergedAssetListActions,
  selectAssetList,
  selectAssetListStatus,
} from '@/features/device/assets/public';
import { type GroupTreeNode, groupTreeOf, useGroupListRequest } from '../pickers/groupTree';
import { selectOrphanGroups } from '../selectors';
import { OrphanGroupActions, type OrphanGroupRecord } from './actions';

const treeOf = (nodes: readonly AssetListNode[], orphans: readonly OrphanGroupRecord[]) => {
  // `Set.has` converts nothing, so the IDs become strings first: a record with the ID 7 then finds
  // the node '7'. A record without a group node in the asset list doesn't show up in the tree.
  const ids = new Set(orphans.map(({ id }) => String(id)));
  return groupTreeOf(nodes.filter(node => node.is_group && ids.has(node.id)));
};

/**
 * One shared array, so that renders without a tree return the same reference and don't set off
 * effects that depend on it.
 */
const nothing: GroupTreeNode[] = [];

/** Made anew for each answer and not for each message about a sensor, which would open every folded row again. */
const useTree = (orphans: readonly OrphanGroupRecord[] | undefined) => {
  const nodes = useAppSelector(selectAssetList);
  const isTreeReady = useAppSelector(selectAssetListStatus) === 'SUCCESS';
  const [made, setMade] = useState({ of: orphans, tree: nothing });
  if (!orphans) return nothing;
  // The identity of the `orphans` array is the key. A change in `nodes` alone keeps the tree that
  // was made.
  if (made.of === orphans) return made.tree;
  if (!isTreeReady) return nothing;
  const next = { of: orphans, tree: treeOf(nodes, orphans) };
  // State set during a render makes React render again at once. The check above then finds this
  // array, which ends the loop.
  setMade(next);
  return next.tree;
};

export const useGroupsWithoutUsers = () => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const { status, orphanGroupList } = useAppSelector(selectOrphanGroups);
  const isAnswered = status === 'SUCCESS';
  const tree = useTree(isAnswered ? orphanGroupList : undefined);
  const assetListStatus = useAppSelector(selectAssetListStatus);
  useGroupListRequest();

  useEffect(() => {
    if (slug) dispatch(OrphanGroupActions.getOrphanGroupList(slug));
  }, [dispatch, slug]);

  // The cloud tells nobody which groups a colleague has given users to.
  const readQuietly = () => {
    // Quiet reads start only once there is an answer; after a failure it is `askAgain` that
    // repeats the request.
    if (slug && isAnswered) dispatch(reloading(OrphanGroupActions.getOrphanGroupList(slug)));
  };
  useAskedAgain(true, readQuietly);
  useReadAgain(readQuietly, useSafeIsFocused());

  // A failed asset list isn't reported while a tree made earlier is still on the screen.
  const areNamesUnread = assetListStatus === 'ERROR' && tree.length === 0;
  const askAgain = () => {
    // Each request is repeated only if it failed itself; when both failed, both are sent.
    if (slug && status === 'ERROR') dispatch(OrphanGroupActions.getOrphanGroupList(slug));
    if (slug && areNamesUnread) dispatch(MergedAssetListActions.assetListFetch(slug));
  };
  return {
    tree,
    isEmpty: isAnswered && assetListStatus === 'SUCCESS' && tree.length === 0,
    isUnread: status === 'ERROR' || areNamesUnread,
    askAgain,
  };
};
