// All places of an organisation one by one are not yet the organisation as a whole: who is in the whole of it will also be
// in places that come later.
import { type RefObject, useState } from 'react';
import type { TreeListHandle } from '@/components/kit/Tree/VTTreeList';
import { dummySubOrgSlug } from '@/core/utils/orgs';
import type { PickerNode } from './CustomOrgGroupRowComponent';

/**
 * Adds a hidden child that stands for membership of the organisation as a whole. Without it, ticking every
 * sub-organisation would also tick the organisation above them.
 */
const withHiddenChild = ([root, ...others]: readonly PickerNode[]): PickerNode[] => {
  if (!root?.children) return root ? [root, ...others] : [];
  return [{ ...root, children: [...root.children, { id: dummySubOrgSlug, name: dummySubOrgSlug }] }, ...others];
};

export const useWholeOrganisation = (
  tree: RefObject<TreeListHandle | null>,
  places: readonly PickerNode[],
  onChange: (ids: string[]) => void,
  /** Pickers of groups have no such whole. */
  isGroup = false,
) => {
  const [nodes] = useState(() => (isGroup ? [...places] : withHiddenChild(places)));
  const orgSlug = isGroup ? undefined : nodes[0]?.id;
  const report = (ids: string[]) => {
    if (orgSlug && !ids.includes(orgSlug) && ids.includes(dummySubOrgSlug)) {
      tree.current?.unselectNodes([dummySubOrgSlug]);
    }
    onChange(ids);
  };
  return { nodes, report };
};
