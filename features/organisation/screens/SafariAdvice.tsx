/*
 * Shows how to make Safari the default browser, in a band with a thin line above and below. It
 * doesn't look at the platform itself, so the caller must render it on iOS alone, as
 * `NoOrgContainer` does.
 */
import { StyleSheet } from 'react-native';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';

const advice = [
  'If you know that you are already a part of an organization, try changing the default web browser to Safari. ',
  'To do this: Go to Settings > Safari > Default Browser App > Select Safari. ',
  'After doing this, try re-logging to your account in the app.',
].join('\n\n');

/** On iPhones only Safari hands an invitation link over to the app. */
export const SafariAdvice = () => (
  <VTView style={styles.band}>
    <VTText style={styles.text}>{advice}</VTText>
  </VTView>
);

const styles = StyleSheet.create({
  band: {
    alignSelf: 'stretch',
    marginTop: 24,
    paddingVertical: 16,
    borderTopWidth: 0.5,
    borderBottomWidth: 0.5,
    borderColor: Colors.borderGrey,
  },
  text: { textAlign: 'center' },
});
