// For a signed-in user who belongs to no organisation: how to get into one, and the way out.
import { useEffect } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { VTLogo } from '@/components/kit/VTLogo/VTLogo';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { VTScrollView } from '@/components/kit/VTScrollView/VTScrollView';
import { VTText } from '@/components/kit/VTText/VTText';
import { useSafeNavigation } from '@/components/hooks/useSafeNavigation';
import { Colors } from '@/components/theme/Colors';
import { settings } from '@/core/config/settings';
import { useSlugContext } from '@/core/contexts';
import { logoutRef } from '@/core/identity/logoutRef';
import { SafariAdvice } from './SafariAdvice';

/**
 * The blank line between the two sentences is part of the string. The screen puts one more line
 * break in front of it.
 */
const help = [
  'If you do not find the email, please check the spam folder or ask to resend the invite.',
  'If this issue persists even after accepting the invite, please contact the support team.',
].join('\n\n');

/**
 * `logoutRef.current` can be null, and a press then does nothing. The `true` stands for a logout
 * without a question. `void` drops the result, so nothing here waits for the logout to end.
 */
const logOut = () => void logoutRef.current?.initLogout(true);

/** An invitation that is accepted while this screen stands brings an organisation. */
const useWayIn = () => {
  const navigation = useSafeNavigation();
  const { slug } = useSlugContext();
  // Runs after the first render and again when the slug or the navigation changes. A slug that
  // comes before there is a navigation isn't lost: the effect runs again once the hook returns
  // one.
  useEffect(() => {
    // A reset and not a push: 'DeviceList' becomes the one route, at index 0, so that going back
    // can't lead to a screen that says the user has no organisation. As long as the slug is empty,
    // the user stays here.
    if (slug) navigation?.reset({ index: 0, routes: [{ name: 'DeviceList' }] });
  }, [slug, navigation]);
};

/**
 * There are two ways out: the effect of `useWayIn`, which needs no press, and the button, which
 * logs out. The platform is checked here because `SafariAdvice` doesn't do it.
 */
export const NoOrgContainer = () => {
  useWayIn();
  return (
    <VTSafeAreaView statusBarMode="light" style={styles.screen}>
      <VTLogo />
      <VTScrollView contentContainerStyle={styles.content}>
        <VTText fontSize="h1" fontWeight="semiBold" style={styles.title}>
          You are currently not a part of any organization
        </VTText>
        <VTText style={styles.text}>
          If you are invited to an organization, you should have received an invitation email from:{' '}
        </VTText>
        <VTText style={styles.text}>
          <VTText selectable color={Colors.primary} style={styles.sender}>
            {settings.INVITATION_SENDER_EMAIL}
          </VTText>
          {' email id'}
        </VTText>
        <VTText disableTrim style={styles.text}>{`\n${help}`}</VTText>
        {Platform.OS === 'ios' && <SafariAdvice />}
        <VTButton onPress={logOut} style={styles.button} testID="FEATURES/ORGANISATION/NO_ORG/BTN_OK">
          OK
        </VTButton>
      </VTScrollView>
    </VTSafeAreaView>
  );
};

/**
 * `content` is handed over as `contentContainerStyle`, since a React Native scroll view lays out
 * its children in that inner container; `alignItems` would be refused on the outer style.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: 48 },
  content: { alignItems: 'center', paddingHorizontal: 24, paddingBottom: 48 },
  title: { textAlign: 'center', marginVertical: 24 },
  text: { textAlign: 'center' },
  sender: { textDecorationLine: 'underline' },
  button: { marginTop: 32, minWidth: 160 },
});
