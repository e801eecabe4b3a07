import { useEffect, useState, type RefObject } from 'react';
import type { TreeListHandle } from './VTTreeList';
import { debounce } from '@/core/utils/debounce';

/** Hands the search text to a tree: the first at once, then as the typing pauses. */
export const useTreeSearch = (tree: RefObject<TreeListHandle | null>) => {
  const [search] = useState(() =>
    debounce((text: string) => tree.current?.setSearchText(text), 375, { leading: true, maxWaitMs: 750 }),
  );
  useEffect(() => search.cancel, [search]);
  return search;
};
