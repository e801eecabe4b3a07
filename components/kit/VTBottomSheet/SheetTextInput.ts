import { DefaultTextInput, type TextInputComponent } from '@/components/kit/VTTextInput/VTTextInput';

// A browser makes room for its keyboard itself, and the sheet's own field fails there when it loses the focus.
export const SheetTextInput = DefaultTextInput as TextInputComponent;
