import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/Colors';

/** The bordered field of the dialogs: it grows with its text, then scrolls. */
export const textBox = StyleSheet.create({
  field: {
    height: 'auto',
    minHeight: 100,
    maxHeight: 150,
    padding: 10,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: Colors.borderGrey,
    backgroundColor: Colors.background,
    textAlignVertical: 'top',
  },
});

export const longTextProps = { multiline: true, numberOfLines: 4, hideUnderline: true } as const;
