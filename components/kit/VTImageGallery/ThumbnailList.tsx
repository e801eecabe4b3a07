// A strip of small pictures to jump between pages.
import type { RefObject } from 'react';
import { type FlatList, StyleSheet } from 'react-native';
import { VTFlatList } from '@/components/kit/VTFlatList/VTFlatList';
import { VTView } from '@/components/kit/VTView/VTView';
import { deviceWidth } from '@/components/theme/metrics';
import { ThumbnailImage, thumbnailSide } from './ThumbnailImage';
import type { GalleryPagerHandle } from './types';

type ThumbnailListProps = {
  flatListRef: RefObject<FlatList<string> | null>;
  photoURLArray: readonly string[];
  currentIndex: number;
  galleryRef: RefObject<GalleryPagerHandle | null>;
  horizontal: boolean;
};

// Lets the first and the last one be scrolled to the middle.
const spacerWidth = deviceWidth / 2 - thumbnailSide / 2;
const Spacer = () => <VTView style={{ width: spacerWidth }} />;

export const ThumbnailList = ({
  flatListRef,
  photoURLArray,
  currentIndex,
  galleryRef,
  horizontal,
}: ThumbnailListProps) => (
  <VTFlatList
    key={horizontal ? 'row' : 'column'}
    flatListRef={flatListRef}
    horizontal={horizontal}
    data={photoURLArray}
    extraData={currentIndex}
    keyExtractor={(uri, index) => `${uri}-${index}`}
    getItemLayout={(_data, index) => ({
      index,
      length: thumbnailSide,
      offset: index * thumbnailSide + (horizontal ? spacerWidth : 0),
    })}
    ListHeaderComponent={horizontal ? Spacer : undefined}
    ListFooterComponent={horizontal ? Spacer : undefined}
    // Only now the middle of the strip is known.
    onLayout={() => flatListRef.current?.scrollToIndex({ index: currentIndex, viewPosition: 0.5, animated: false })}
    showsHorizontalScrollIndicator={false}
    showsVerticalScrollIndicator={false}
    style={horizontal ? styles.row : styles.column}
    renderItem={({ item, index }) => (
      <ThumbnailImage
        uri={item}
        horizontal={horizontal}
        isSelected={index === currentIndex}
        setIndex={() => galleryRef.current?.setIndex(index)}
      />
    )}
  />
);

const styles = StyleSheet.create({
  row: { height: thumbnailSide, marginTop: 10, flexGrow: 0 },
  column: { width: thumbnailSide, marginTop: 5, marginHorizontal: 10, flexGrow: 0 },
});
