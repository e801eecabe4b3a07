import { useEffect, useRef } from 'react';
import type { VTTextInputRef } from '@/components/kit/VTTextInput/VTTextInput';

/** The spinner that covers the way to this form holds the focus until it has faded. */
const spinnerFadeMs = 400;

export const usePasswordFields = () => {
  const passwordField = useRef<VTTextInputRef>(null);
  const retypeField = useRef<VTTextInputRef>(null);
  useEffect(() => {
    const timer = setTimeout(() => {
      if (!retypeField.current?.textInput?.isFocused()) passwordField.current?.textInput?.focus();
    }, spinnerFadeMs);
    return () => clearTimeout(timer);
  }, []);
  return { passwordField, retypeField };
};
