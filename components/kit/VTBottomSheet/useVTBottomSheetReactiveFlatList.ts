import { useEffect } from 'react';
import { bottomSheetRef } from './bottomSheetRef';
import type { AnySheetList } from './types';

/**
 * Redraws the open list sheet whenever the list given here is a new object. It writes into whichever sheet is open:
 * memoise the list, or a hidden screen overwrites another's.
 */
export const useVTBottomSheetReactiveFlatList = (flatListData: AnySheetList): void => {
  useEffect(() => bottomSheetRef.current?.updateProps({ flatListData }), [flatListData]);
};
