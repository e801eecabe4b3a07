import { bottomSheetRef } from '@/components/component';

/** The keyboard takes half of the screen: the open sheet gets the other half whole. */
export const expandSheet = (): void => bottomSheetRef.current?.getRef().current?.expand();
