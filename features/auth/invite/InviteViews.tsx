/*
 * Draws two states of accepting an invitation: the wait while it is processed, and the failure
 * with a way back. The views keep no state and dispatch nothing. Texts and press handlers arrive
 * as props, so the caller decides what a press leads to. Both share the page style, and the
 * failure picture is also exported by itself.
 */
import { StyleSheet, View } from 'react-native';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTImage } from '@/components/kit/VTImage/VTImage';
import { VTSpinner } from '@/components/kit/VTSpinner/VTSpinner';
import { VTText } from '@/components/kit/VTText/VTText';
import { pictures } from '@/assets/pictures';
import { Colors } from '@/components/theme/Colors';

/**
 * The failure view's button takes its ID from here, while the Proceed button spells its own
 * inline.
 */
export const AcceptInviteTestIDs = {
  BTN_ACCEPT_INVITE_BACK: 'FEATURES/AUTH/ACCEPT_INVITE/BTN_ACCEPT_INVITE_BACK',
} as const;

interface ProgressProps {
  /** The user goes on to the provider's own page, which a press must open. */
  isFederatedProvider: boolean;
  /**
   * Reached only from the federated branch: with isFederatedProvider false no button is drawn.
   */
  onProceedPress: () => void;
}

/**
 * Button and spinner exclude each other: a federated user has to act, so a spinner would suggest
 * that waiting is enough.
 */
export const AcceptInviteProgress = ({ isFederatedProvider, onProceedPress }: ProgressProps) => (
  <View style={styles.page}>
    <VTText fontSize="h1" fontWeight="medium" style={styles.centred}>
      Processing Invite
    </VTText>
    <VTText fontSize="h2" style={[styles.centred, styles.message]}>
      {'Please wait while the invitation is being \nprocessed'}
    </VTText>
    {isFederatedProvider ? (
      <>
        <VTText style={styles.centred}>{"Please tap the 'Proceed' button below to accept the invite"}</VTText>
        <VTButton onPress={onProceedPress} style={styles.proceed} testID="FEATURES/AUTH/ACCEPT_INVITE/BTN_PROCEED">
          Proceed
        </VTButton>
      </>
    ) : (
      <VTSpinner size="large" color={Colors.primary} style={styles.spinner} />
    )}
  </View>
);

export const FailureLogo = () => <VTImage source={pictures.failure_large} style={styles.failure} />;

interface FailedProps {
  title: string;
  /**
   * Undefined or empty, it draws no element, so the page's gap of 16 is not spent on a blank line.
   */
  subTitle?: string;
  goBackClicked: () => void;
}

export const InviteAcceptFailed = ({ title, subTitle, goBackClicked }: FailedProps) => (
  <View style={styles.page}>
    <FailureLogo />
    <VTText fontSize="h1" style={styles.centred}>
      {title}
    </VTText>
    {subTitle ? (
      <VTText fontSize="h2" style={styles.centred}>
        {subTitle}
      </VTText>
    ) : null}
    <VTButton onPress={goBackClicked} style={styles.proceed} testID={AcceptInviteTestIDs.BTN_ACCEPT_INVITE_BACK}>
      Go Back
    </VTButton>
  </View>
);

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: 16 },
  centred: { textAlign: 'center' },
  message: { lineHeight: 30 },
  proceed: { minWidth: 120, alignSelf: 'center', marginTop: 8 },
  spinner: { flexGrow: 1 },
  failure: { height: 120, marginTop: 50, alignSelf: 'center', resizeMode: 'contain' },
});
