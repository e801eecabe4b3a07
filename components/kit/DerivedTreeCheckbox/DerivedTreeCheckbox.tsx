import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { type CheckboxValue, VTCheckbox } from '@/components/kit/VTCheckbox/VTCheckbox';

export type DerivedTreeCheckboxProps = {
  value: CheckboxValue;
  onValueChange?: (next: boolean) => void;
  text: string;
  disabled?: boolean;
};

/** The one-line check row of trees. Drawn again only for another value, text or handler: give it a handler that stays the same for its node. */
export const DerivedTreeCheckbox = memo(
  ({ value, onValueChange, text, disabled }: DerivedTreeCheckboxProps) => (
    <VTCheckbox
      value={value}
      onValueChange={onValueChange}
      text={text}
      disabled={disabled}
      numberOfLines={1}
      ellipsizeMode="middle"
      textStyle={styles.text}
    />
  ),
  (before, after) =>
    before.value === after.value && before.text === after.text && before.onValueChange === after.onValueChange,
);

const styles = StyleSheet.create({ text: { maxWidth: 200 } });
