import { BottomSheetTextInput } from '@gorhom/bottom-sheet';
import type { TextInputComponent } from '@/components/kit/VTTextInput/VTTextInput';

/** The text field for sheet contents: the sheet keeps it above the keyboard. Give it to a field as CustomTextInput. */
export const SheetTextInput = BottomSheetTextInput as TextInputComponent;
