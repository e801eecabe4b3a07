import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { type Ref, useImperativeHandle, useRef } from 'react';
import { Platform } from 'react-native';
import { useDeepCompareEffect } from '@/components/hooks/useDeepCompareEffect';
import { useIsOnScreen } from '@/components/hooks/useIsOnScreen';
import { RestingWhile } from './RestingWhile';
import { useIsHidden } from './useIsHidden';

export type VTFlashListProps<Item> = FlashListProps<Item> & {
  flatListRef?: Ref<FlashListRef<Item>>;
  // What the rows were searched for: another text shows other rows, from the top of the list.
  searchedText?: string;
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

export const VTFlashList = <Item,>({
  flatListRef,
  searchedText,
  estimatedItemSize: _size,
  estimatedListSize: _listSize,
  drawDistance = rowsAheadHeight,
  ...rest
}: VTFlashListProps<Item>) => {
  const list = useRef<FlashListRef<Item>>(null);
  useImperativeHandle(flatListRef, () => list.current!);
  const areRowsOnScreen = useIsOnScreen(Boolean(rest.data?.length));
  useDeepCompareEffect(() => list.current?.scrollToOffset({ offset: 0, animated: false }), [searchedText]);
  return (
    <RestingWhile isHidden={useIsHidden()}>
      <FlashList<Item>
        maintainVisibleContentPosition={stay}
        overrideProps={inOnePass}
        // Rows out of view are drawn ahead of scrolling, but only once those in view are on screen.
        drawDistance={areRowsOnScreen ? drawDistance : 0}
        keyboardShouldPersistTaps="handled"
        {...rest}
        ref={list}
      />
    </RestingWhile>
  );
};
