import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import type { Ref } from 'react';

export type VTFlashListProps<Item> = FlashListProps<Item> & {
  flatListRef?: Ref<FlashListRef<Item>>;
  // Typical height of a row and size of the list: the list measures its rows itself and needs neither.
  estimatedItemSize?: number;
  estimatedListSize?: { width: number; height: number };
};

// Left to itself the list follows the row on top wherever it goes, as to the end of all rows when a search ends.
const stay = { disabled: true };

export const VTFlashList = <Item,>({ flatListRef, estimatedItemSize: _size, estimatedListSize: _listSize, ...rest }: VTFlashListProps<Item>) => (
  <FlashList<Item> maintainVisibleContentPosition={stay} {...rest} ref={flatListRef} />
);
