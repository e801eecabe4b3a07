// One page at a time; the next one slides over the page that stays behind.
import { type ReactElement, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import {
  Animated,
  type FlatList,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
} from 'react-native';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { VTView } from '@/components/kit/VTView/VTView';
import { hasAnimationThread } from '@/components/theme/animation';
import { Colors } from '@/components/theme/Colors';
import type { GalleryPagerHandle } from './types';
import { ZoomView } from './ZoomView';

type GalleryPagerProps = {
  ref?: Ref<GalleryPagerHandle>;
  data: readonly string[];
  initialIndex: number;
  renderItem: (uri: string) => ReactElement;
  onIndexChange: (index: number) => void;
  // Black, as in a dark room, when absent.
  pageColor?: string;
};

type PagesProps = GalleryPagerProps & { width: number; height: number };

const Pages = ({
  ref,
  data,
  initialIndex,
  renderItem,
  onIndexChange,
  width,
  height,
  pageColor = Colors.shadowColor,
}: PagesProps) => {
  const list = useRef<FlatList<string>>(null);
  const [index, setIndex] = useState(initialIndex);
  const [isZoomed, setIsZoomed] = useState(false);
  const [position] = useState(() => new Animated.Value(initialIndex * width));
  const shownIndex = useLatestRef(index);

  useImperativeHandle(
    ref,
    () => ({ setIndex: page => list.current?.scrollToOffset({ offset: page * width, animated: true }) }),
    [width],
  );
  // A turned phone has pages of another width.
  useEffect(
    () => list.current?.scrollToOffset({ offset: shownIndex.current * width, animated: false }),
    [width, shownIndex],
  );

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const next = Math.round(nativeEvent.contentOffset.x / width);
    if (next === index || next < 0 || next >= data.length) return;
    setIndex(next);
    onIndexChange(next);
  };
  const onScroll = Animated.event([{ nativeEvent: { contentOffset: { x: position } } }], {
    useNativeDriver: hasAnimationThread,
    listener: follow,
  });

  return (
    <Animated.FlatList
      ref={list}
      horizontal
      pagingEnabled
      scrollEnabled={!isZoomed}
      showsHorizontalScrollIndicator={false}
      data={data}
      keyExtractor={(uri, page) => `${uri}-${page}`}
      getItemLayout={(_data, page) => ({ index: page, length: width, offset: page * width })}
      initialScrollIndex={initialIndex}
      onScroll={onScroll}
      scrollEventThrottle={16}
      renderItem={({ item, index: page }) => {
        const stays = position.interpolate({
          inputRange: [page * width, (page + 1) * width],
          outputRange: [0, width],
          extrapolate: 'clamp',
        });
        return (
          <Animated.View style={{ transform: [{ translateX: stays }] }}>
            <ZoomView
              width={width}
              height={height}
              backgroundColor={pageColor}
              isShown={page === index}
              onZoomChange={setIsZoomed}
            >
              {renderItem(item)}
            </ZoomView>
          </Animated.View>
        );
      }}
    />
  );
};

export const GalleryPager = (props: GalleryPagerProps) => {
  const [size, setSize] = useState<{ width: number; height: number }>();
  const measure = ({ nativeEvent }: LayoutChangeEvent) =>
    setSize({ width: nativeEvent.layout.width, height: nativeEvent.layout.height });
  return (
    <VTView style={styles.fill} onLayout={measure}>
      {size && props.data.length > 0 ? <Pages {...props} {...size} /> : null}
    </VTView>
  );
};

const styles = StyleSheet.create({ fill: { flex: 1 } });
