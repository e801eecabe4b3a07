import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import type { ComponentType } from 'react';
import type { ScrollViewProps } from 'react-native';

/** For recycling lists inside a sheet (`renderScrollComponent`): scrolling the list doesn't drag the sheet. */
export const sheetScrollComponent = BottomSheetScrollView as ComponentType<ScrollViewProps>;
