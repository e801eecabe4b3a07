import type { Ref } from 'react';
import { FlatList, type FlatListProps } from 'react-native';

export type VTFlatListProps<Item> = FlatListProps<Item> & { flatListRef?: Ref<FlatList<Item>> };

export const VTFlatList = <Item,>({ flatListRef, ...rest }: VTFlatListProps<Item>) => (
  <FlatList<Item> keyboardShouldPersistTaps="handled" {...rest} ref={flatListRef} />
);
