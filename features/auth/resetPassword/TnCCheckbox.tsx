import { StyleSheet } from 'react-native';
import { VTCheckbox } from '@/components/kit/VTCheckbox/VTCheckbox';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTTouchableRipple } from '@/components/kit/VTTouchableRipple/VTTouchableRipple';
import { Colors } from '@/components/theme/Colors';
import { tncURL } from '@/core/config/constants';
import { globalNavigationRef } from '@/core/navigationRef';
import { authCommonStyles } from '../components/authCommonStyles';

interface TnCCheckboxProps {
  tnCAccepted: boolean;
  setTnCAccepted: (isAccepted: boolean) => void;
  /** The user tried to go on without accepting. */
  showError: boolean;
}

const openTerms = () =>
  globalNavigationRef.navigate('WebviewScreen', {
    url: tncURL,
    title: 'Terms and Conditions',
    invokingScreenStatusBarTheme: 'light',
  });

export const TnCCheckbox = ({ tnCAccepted, setTnCAccepted, showError }: TnCCheckboxProps) => (
  <VTHStack style={styles.row}>
    <VTCheckbox
      value={tnCAccepted}
      onValueChange={setTnCAccepted}
      text="Accept the "
      color={showError ? Colors.error : Colors.primary}
      testID="FEATURES/AUTH/RESET_PASSWORD_FORM/ACCEPT_TERMS"
    />
    <VTTouchableRipple
      onPress={openTerms}
      style={authCommonStyles.textLink}
      testID="FEATURES/AUTH/RESET_PASSWORD_FORM/TERMS"
    >
      <VTText color={Colors.secondary} disableTrim>
        {' Terms and Conditions'}
      </VTText>
    </VTTouchableRipple>
  </VTHStack>
);

const styles = StyleSheet.create({
  // The box stands in the middle of a wide touch area: moved left, it lines up with the fields.
  row: { alignItems: 'center', flexWrap: 'wrap', marginLeft: -12, marginTop: 8 },
});
