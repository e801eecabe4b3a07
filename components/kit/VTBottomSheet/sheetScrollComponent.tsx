import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import type { ComponentType, Ref } from 'react';
import type { ScrollViewProps, ScrollViewInstance } from 'react-native';

type SheetScrollProps = ScrollViewProps & { ref?: Ref<ScrollViewInstance> };

const LibraryScrollView = BottomSheetScrollView as ComponentType<SheetScrollProps>;

/** For contents of a sheet, and for recycling lists there (`renderScrollComponent`): scrolling doesn't drag the sheet. */
export const sheetScrollComponent = (props: SheetScrollProps) => (
  <LibraryScrollView keyboardShouldPersistTaps="handled" {...props} />
);
