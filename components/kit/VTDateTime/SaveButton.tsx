import { StyleSheet } from 'react-native';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { customThemePaper } from '@/components/theme/theme';
import { makeStyles } from './styles';

type SaveButtonProps = { text: string; disabled: boolean; onPress: () => void; testID: string };

export const SaveButton = ({ text, disabled, onPress, testID }: SaveButtonProps) => (
  <VTButton onPress={onPress} disabled={disabled} style={styles.button} testID={testID}>
    {text}
  </VTButton>
);

type ErrorTextProps = { text: string; isVisible: boolean; isNarrow: boolean };

const look = makeStyles(customThemePaper);

/** Always laid out, so that nothing moves when it becomes visible. */
export const ErrorText = ({ text, isVisible, isNarrow }: ErrorTextProps) => (
  <VTText fontSize="h4" style={[look.error, styles.error, isNarrow && styles.narrow, { opacity: isVisible ? 1 : 0 }]}>
    {text}
  </VTText>
);

type SavingProps = {
  text: string;
  errorText?: string;
  isRefused: boolean;
  isLandscape: boolean;
  onPress: () => void;
  testID: string;
};

/**
 * The save button with the error that prevents saving. Beside the calendar, in landscape, the button is never disabled,
 * but doesn't save either.
 */
export const Saving = ({ text, errorText, isRefused, isLandscape, onPress, testID }: SavingProps) => (
  <VTView style={isLandscape ? styles.besideCalendar : [styles.below, !errorText && styles.last]}>
    <SaveButton text={text} disabled={isRefused && !isLandscape} onPress={onPress} testID={testID} />
    {errorText ? <ErrorText text={errorText} isVisible={isRefused} isNarrow={isLandscape} /> : null}
  </VTView>
);

const styles = StyleSheet.create({
  besideCalendar: { alignItems: 'center', gap: 8 },
  below: { alignSelf: 'stretch', alignItems: 'center', paddingTop: 12 },
  last: { paddingBottom: 12 },
  button: { minWidth: 120 },
  error: { marginVertical: 8 },
  narrow: { maxWidth: 200 },
});
