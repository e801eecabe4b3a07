import type { AssetListNode } from '../types';
import { getFQDGPathArrayFromCurrentFQDGPath } from '@/core/records/groupPaths';

export interface Breadcrumb {
  /** The texts shown, one for each entry of the path. */
  nameArray: string[];
  /** "" for the top, then the ids of the groups on the way down. */
  fqDGPathArray: string[];
}

/** A group above that the user may not see, or that hasn't arrived yet. */
const unknownGroup = '…';

export const getBreadcrumb = (nodes: readonly AssetListNode[], path: string): Breadcrumb => {
  const fqDGPathArray = getFQDGPathArrayFromCurrentFQDGPath(path);
  const nameOf = (id: string) => nodes.find(node => node.group_id === id)?.name ?? unknownGroup;
  return { fqDGPathArray, nameArray: ['Assets', ...fqDGPathArray.slice(1).map(nameOf)] };
};

/** The path of the crumb at this index. */
export const pathOfCrumb = ({ fqDGPathArray }: Breadcrumb, index: number): string =>
  fqDGPathArray.slice(1, index + 1).join('.');
