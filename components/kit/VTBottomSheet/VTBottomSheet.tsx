// A sheet that slides up from the bottom edge. It lies down until its owner snaps it.
import BottomSheet, {
  BottomSheetBackdrop,
  type BottomSheetBackdropProps,
  type BottomSheetFlatListMethods,
  BottomSheetFooter,
  type BottomSheetFooterProps,
} from '@gorhom/bottom-sheet';
import { useCallback, useRef, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useBackKeyOfCover } from '@/components/hooks/useBackKey';
import { useOrientation } from '@/components/hooks/useOrientation';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { isTablet } from '@/components/theme/metrics';
import { BottomSheetHeaderDivider } from './BottomSheetHeaderDivider';
import { SheetClip } from './SheetClip';
import { SheetListView } from './SheetListView';
import { SheetTitleRow } from './SheetTitleRow';
import { bottomSheetStyles, tabletSideMargin } from './styles';
import type { VTBottomSheetProps } from './types';
import { useSheetMethods } from './useSheetMethods';

// The sheet's own drag is up and down only: a finger that moves sideways belongs to the slider below it.
const dragStart: [number, number] = [-10, 10];

export const VTBottomSheet = (props: VTBottomSheetProps) => {
  const {
    isCloseable = true,
    closeButtonText = 'Done',
    CustomComponent,
    FooterComponent,
    flatListData,
    onChange,
  } = props;
  const list = useRef<BottomSheetFlatListMethods>(null);
  const insets = useSafeAreaInsets();
  const snapPoints = useOrientation() === 'PORTRAIT' ? props.snapPoints.portrait : props.snapPoints.landscape;

  // In browsers a closed sheet can jump back to its last height when it is drawn again, so the closed state is kept
  // here.
  const [isDown, setIsDown] = useState(true);
  const { sheet, settle, slide, end, stopAsking } = useSheetMethods(props.sheetRef, index => {
    setIsDown(index === -1);
    onChange?.(index);
  });

  const move = (_from: number, target: number) => {
    setIsDown(isDown && target === -1);
    slide(target);
  };

  const pressClose = () => {
    if (isCloseable) props.sheetRef.current?.close();
    else VTHapticFeedback.error();
  };

  // Otherwise the screen below would hear the key, and leave with what was chosen here.
  useBackKeyOfCover(!isDown || Boolean(props.isAboutToRise), () => {
    if (isCloseable) props.sheetRef.current?.forceClose();
    else VTHapticFeedback.error();
  });

  const backdrop = useCallback(
    (given: BottomSheetBackdropProps) => (
      <BottomSheetBackdrop
        {...given}
        style={[given.style, bottomSheetStyles.backdrop]}
        appearsOnIndex={1}
        disappearsOnIndex={-1}
        pressBehavior={isCloseable ? 'close' : 'none'}
        onPress={stopAsking}
      />
    ),
    [isCloseable, stopAsking],
  );

  const footer = useCallback(
    (given: BottomSheetFooterProps) => (
      <BottomSheetFooter {...given} bottomInset={insets.bottom}>
        {FooterComponent}
      </BottomSheetFooter>
    ),
    [FooterComponent, insets.bottom],
  );

  return (
    <BottomSheet
      ref={sheet}
      index={-1}
      // As one element it would hide all choices from screen readers of iPhones.
      accessible={false}
      snapPoints={snapPoints}
      enableDynamicSizing={false}
      enablePanDownToClose={false}
      activeOffsetY={dragStart}
      failOffsetX={dragStart}
      topInset={insets.top}
      keyboardBlurBehavior="restore"
      handleComponent={null}
      backdropComponent={props.disableBackDrop ? undefined : backdrop}
      footerComponent={FooterComponent ? footer : undefined}
      containerStyle={[bottomSheetStyles.container, isDown && bottomSheetStyles.hidden, props.containerStyle]}
      backgroundStyle={[bottomSheetStyles.background, props.backgroundStyle]}
      style={[isTablet && { marginHorizontal: tabletSideMargin }, props.styleModifier]}
      onAnimate={move}
      onChange={settle}
      onClose={() => {
        list.current?.scrollToOffset({ offset: 0, animated: false });
        end();
      }}
    >
      <SheetClip />
      <SheetTitleRow
        title={props.title}
        closeButtonText={closeButtonText}
        onClosePress={pressClose}
        testID={props.testID}
      />
      <BottomSheetHeaderDivider />
      {props.SheetHeaderItem}
      {CustomComponent ?? (flatListData ? <SheetListView list={flatListData} listRef={list} isDown={isDown} /> : null)}
    </BottomSheet>
  );
};
