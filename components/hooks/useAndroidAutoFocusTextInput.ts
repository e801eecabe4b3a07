import { type RefObject, useEffect } from 'react';
import { Platform } from 'react-native';
import type { VTTextInputRef } from '@/components/kit/VTTextInput/VTTextInput';

const settleMs = 300;

// Android opens the keyboard only for a field that gains the focus after its screen has settled.
export const useAndroidAutoFocusTextInput = (isWanted: boolean, input: RefObject<VTTextInputRef | null>): void => {
  useEffect(() => {
    if (Platform.OS !== 'android' || !isWanted || !input.current) return;
    const timer = setTimeout(() => {
      input.current?.textInput?.blur();
      input.current?.textInput?.focus();
    }, settleMs);
    return () => clearTimeout(timer);
  }, [isWanted, input]);
};
