import { StyleSheet } from 'react-native';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTText } from '@/components/kit/VTText/VTText';
import { customThemePaper } from '@/components/theme/theme';
import { makeStyles } from './styles';

export type SaveButtonProps = { text: string; disabled: boolean; onPress: () => void; testID: string };

export const SaveButton = ({ text, disabled, onPress, testID }: SaveButtonProps) => (
  <VTButton onPress={onPress} disabled={disabled} style={styles.button} testID={testID}>
    {text}
  </VTButton>
);

export type ErrorTextProps = { text: string; isVisible: boolean; isNarrow: boolean };

const look = makeStyles(customThemePaper);

/** Always laid out, so that nothing moves when it becomes visible. */
export const ErrorText = ({ text, isVisible, isNarrow }: ErrorTextProps) => (
  <VTText fontSize="h4" style={[look.error, styles.error, isNarrow && styles.narrow, { opacity: isVisible ? 1 : 0 }]}>
    {text}
  </VTText>
);

const styles = StyleSheet.create({
  button: { minWidth: 120 },
  error: { marginVertical: 8 },
  narrow: { maxWidth: 200 },
});
