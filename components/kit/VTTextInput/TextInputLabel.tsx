import { VTText } from '@/components/kit/VTText/VTText';
import { AnimatedTopLabel } from './AnimatedTopLabel';
import type { VTTextInputProps } from './types';

type TextInputLabelProps = {
  label?: string;
  simple: VTTextInputProps['simpleLabelOptions'];
  isFocused: boolean;
  hasText: boolean;
  defaultValue?: string;
  disabled?: boolean;
};

export const TextInputLabel = ({ label, simple, isFocused, hasText, defaultValue, disabled }: TextInputLabelProps) => {
  if (!label) return null;
  if (simple?.enabled) {
    return (
      <VTText fontSize="h4" fontWeight="medium" {...simple.props}>
        {label}
      </VTText>
    );
  }
  return (
    <AnimatedTopLabel
      fieldLabel={label}
      isFieldFocused={isFocused}
      isFieldValueNonEmpty={hasText}
      // A field that started with a text keeps its label up even when it is emptied.
      fieldDefaultValueNonEmpty={Boolean(defaultValue)}
      isFieldDisabled={disabled}
    />
  );
};
