import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { useDeepCompareEffect } from '@/components/hooks/useDeepCompareEffect';
import { useIsOnScreen } from '@/components/hooks/useIsOnScreen';
import { useListRow } from './ListRow';
import { OpenRows } from './openRows';
import { RestingWhile } from './RestingWhile';
import { useIsHidden } from './useIsHidden';
import { type KeptPlaces, useKeptPlaces } from './useKeptPlaces';
import { useMovedRows } from './useMovedRows';

export type VTFlashListProps<Item> = FlashListProps<Item> & {
  flatListRef?: Ref<FlashListRef<Item>>;
  // What the rows were searched for: another text shows other rows, from the top of the list.
  searchedText?: string;
  // For rows that come and change while people look at them.
  keptPlaces?: KeptPlaces;
  // Typical height of a row and size of the list: the list measures its rows itself and needs neither.
  estimatedItemSize?: number;
  estimatedListSize?: { width: number; height: number };
};

// By default the list keeps its top row in view and follows it when the rows change: after a search that could be the
// end of the list.
const stay = { disabled: true };
// Draws a screenful of rows in one pass, since each pass measures the whole list again.
const inOnePass = { initialDrawBatchSize: 12 };

const rowsAheadHeight = Platform.OS === 'web' ? 500 : 250;

const noRows: readonly never[] = [];
const placeAsKey = (_: unknown, place: number) => String(place);

export const VTFlashList = <Item,>({
  flatListRef,
  searchedText,
  estimatedItemSize: _size,
  estimatedListSize: _listSize,
  drawDistance = rowsAheadHeight,
  keptPlaces,
  data,
  ...rest
}: VTFlashListProps<Item>) => {
  const { keyExtractor = placeAsKey } = rest;
  const list = useRef<FlashListRef<Item>>(null);
  useImperativeHandle(flatListRef, () => list.current!);
  const [openRows] = useState((): unknown[] => []);
  const rows = useKeptPlaces(list, data ?? noRows, row => keyExtractor(row, 0), keptPlaces, openRows);
  const hasJustMoved = useMovedRows(list, { rows, keyOf: keyExtractor, searchedText });
  const ListRow = useListRow(rows.length);
  const areRowsOnScreen = useIsOnScreen(rows.length > 0);
  useDeepCompareEffect(() => list.current?.scrollToOffset({ offset: 0, animated: false }), [searchedText]);
  return (
    <RestingWhile isHidden={useIsHidden()}>
      <OpenRows value={openRows}>
        <FlashList<Item>
          maintainVisibleContentPosition={stay}
          overrideProps={inOnePass}
          // Rows out of view are drawn ahead of scrolling, but only once those in view are on screen.
          drawDistance={areRowsOnScreen ? drawDistance : 0}
          keyboardShouldPersistTaps="handled"
          CellRendererComponent={ListRow}
          {...rest}
          data={rows}
          // Scrolling goes on meanwhile.
          contentContainerStyle={[rest.contentContainerStyle, hasJustMoved && styles.deaf]}
          ref={list}
        />
      </OpenRows>
    </RestingWhile>
  );
};

const styles = StyleSheet.create({ deaf: { pointerEvents: 'box-only' } });
