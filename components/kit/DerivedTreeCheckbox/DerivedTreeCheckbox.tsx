import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { type CheckboxValue, VTCheckbox } from '@/components/kit/VTCheckbox/VTCheckbox';

export type DerivedTreeCheckboxProps = {
  value: CheckboxValue;
  onValueChange?: (next: boolean) => void;
  text: string;
  disabled?: boolean;
};

/**
 * The one-line check row of trees. It is drawn again only when its value, text or handler changes, so each node needs a
 * handler that stays the same.
 */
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
