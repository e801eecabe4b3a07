import type { AssetListNode } from '../types';
import { isWithinPath } from '@/core/records/groupPaths';

const levelBelow = (list: readonly AssetListNode[], path: string): AssetListNode[] => {
  const prefix = path === '' ? '' : `${path}.`;
  return list.filter(node =>
    node.is_group
      ? node.fq_dg_path.length === prefix.length + node.id.length && node.fq_dg_path === prefix + node.id
      : (node.fq_dg_path ?? '') === path,
  );
};

// Each key press searches the same list again.
const searchableNames = new WeakMap<readonly AssetListNode[], string[]>();

const searchableNamesOf = (list: readonly AssetListNode[]): string[] => {
  const names = searchableNames.get(list) ?? list.map(({ name }) => name.toLowerCase());
  searchableNames.set(list, names);
  return names;
};

const searchBelow = (list: readonly AssetListNode[], path: string, text: string): AssetListNode[] => {
  const wanted = text.toLowerCase();
  const names = searchableNamesOf(list);
  return list.filter(
    (node, index) =>
      names[index]!.includes(wanted) &&
      isWithinPath(node.fq_dg_path ?? '', path) &&
      !(node.is_group && node.fq_dg_path === path),
  );
};

/** Groups that may receive the selection come first, each marked. */
const withMoveTargets = (view: readonly AssetListNode[], moved: AssetListNode): AssetListNode[] => {
  const marked = view.map(node => ({
    ...node,
    moveEnabled:
      node.is_group && !node.is_powertrain && !node.is_in_powertrain && node.suborg_uuid === moved.suborg_uuid,
  }));
  return [...marked.filter(node => node.moveEnabled), ...marked.filter(node => !node.moveEnabled)];
};

export const getFilteredDeviceGroupList = (
  list: readonly AssetListNode[],
  currentPath: string,
  searchText: string,
  selection: readonly AssetListNode[],
  wholeListAtRoot = false,
): AssetListNode[] => {
  const view = searchText
    ? searchBelow(list, currentPath, searchText)
    : currentPath === '' && wholeListAtRoot
      ? list.slice()
      : levelBelow(list, currentPath);
  return selection[0] ? withMoveTargets(view, selection[0]) : view;
};
