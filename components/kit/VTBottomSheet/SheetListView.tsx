import { BottomSheetFlatList, type BottomSheetFlatListMethods } from '@gorhom/bottom-sheet';
import type { ReactElement, Ref } from 'react';
import { VTSpinner } from '@/components/kit/VTSpinner/VTSpinner';
import { VTView } from '@/components/kit/VTView/VTView';
import { bottomSheetStyles } from './styles';
import type { AnySheetList } from './types';

type Row = { item: unknown; index: number };

const keyOf = (_item: unknown, index: number) => String(index);
const footer = <VTView style={bottomSheetStyles.bottomSheetListFooter} />;
const spinner = <VTSpinner style={bottomSheetStyles.emptyBottomSheetSpinner} />;

type SheetListViewProps = {
  list: AnySheetList;
  listRef: Ref<BottomSheetFlatListMethods>;
  /** Out of sight: a spinner would go on turning there for as long as the screen is open. */
  isDown: boolean;
};

export const SheetListView = ({ list, listRef, isDown }: SheetListViewProps) => (
  <BottomSheetFlatList<unknown>
    ref={listRef}
    data={list.data}
    // The caller gives data and renderer together, so the row types match.
    renderItem={list.renderItem as (row: Row) => ReactElement | null}
    extraData={list.extraData}
    keyExtractor={keyOf}
    keyboardShouldPersistTaps="handled"
    ListFooterComponent={list.data.length > 0 ? footer : undefined}
    ListEmptyComponent={list.ListEmptyComponent ?? (isDown ? undefined : spinner)}
    style={bottomSheetStyles.list}
  />
);
