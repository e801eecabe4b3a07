import { bottomSheetRef } from '@/components/kit/VTBottomSheet/bottomSheetRef';

/** Opens the sheet to its full height, since the keyboard covers half of the screen. */
export const expandSheet = (): void => bottomSheetRef.current?.getRef().current?.expand();
