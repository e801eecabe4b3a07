// Covers the app while there is no network, and offers the field work that needs none.
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { bottomSheetRef } from '@/components/kit/VTBottomSheet/bottomSheetRef';
import { VTScrollView } from '@/components/kit/VTScrollView/VTScrollView';
import { VTView } from '@/components/kit/VTView/VTView';
import { useCanProvisionDevice } from '@/components/hooks/useCanProvisionDevice';
import { useBackKeyOfCover } from '@/components/hooks/useBackKey';
import { bgGradient, Colors } from '@/components/theme/Colors';
import { coverStatusBar } from '@/components/theme/statusBar';
import { zIndexLevels } from '@/core/config/constants';
import { getIsUserLoggedIn } from '@/core/identity/getIsUserLoggedIn';
import { closeApp } from '@/core/phone/backKey';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { offlineActions } from './offlineActions';
import { OfflineModeButton } from './OfflineModeButton';
import { OverlayFooter } from './OverlayFooter';
import { OverlayTexts } from './OverlayTexts';

// The gradient in the page's own colour: texts fade as they scroll out of sight, and the page looks the same where
// nothing scrolls.
const inPageColour = (stop: string) => `${Colors.backgroundSecondary}${stop.slice(-2)}`;
const [clear, faint, ...stops] = bgGradient;
const fadeIntoPage = [inPageColour(clear), inPageColour(faint), ...stops.map(inPageColour)] as const;

const useIsInstaller = () => {
  const mayProvision = useCanProvisionDevice() ?? false;
  const [isSignedIn, setIsSignedIn] = useState(false);
  // If the network is lost during a log-out, the stored session may still be there.
  const hasLoggedOut = useAppSelector(state => state.features.auth.login.status === 'LOGGED_OUT');
  useEffect(coverStatusBar, []);
  useEffect(() => {
    getIsUserLoggedIn().then(setIsSignedIn, () => {});
  }, []);
  return isSignedIn && !hasLoggedOut && mayProvision;
};

export const NoInternetConnectionContainer = ({
  setIsInternetViewHidden,
}: {
  setIsInternetViewHidden: (isHidden: boolean) => void;
}) => {
  const { top } = useSafeAreaInsets();
  const dispatch = useAppDispatch();
  const isInstaller = useIsInstaller();
  // The screens below are still there, and the key is not for them.
  useBackKeyOfCover(true, closeApp);
  const hide = () => {
    // A sheet of the screens below would lie over the field work.
    bottomSheetRef.current?.hideBottomSheet();
    setIsInternetViewHidden(true);
  };
  return (
    <VTView style={[StyleSheet.absoluteFill, styles.overlay, { paddingTop: top }]}>
      <VTView style={styles.area}>
        <VTScrollView contentContainerStyle={styles.column}>
          <OverlayTexts />
          <VTView>
            {offlineActions.map(({ text, testID, isForInstallers, start }) => (
              <OfflineModeButton
                key={text}
                text={text}
                testID={testID}
                show={isInstaller || !isForInstallers}
                onPress={() => start(hide, dispatch)}
              />
            ))}
          </VTView>
        </VTScrollView>
        <LinearGradient colors={fadeIntoPage} style={styles.fade} pointerEvents="none" />
      </VTView>
      <OverlayFooter />
    </VTView>
  );
};

const styles = StyleSheet.create({
  overlay: { backgroundColor: Colors.backgroundSecondary, zIndex: zIndexLevels.highest },
  area: { flex: 1 },
  column: { minHeight: '90%', justifyContent: 'space-between', paddingBottom: 25 },
  fade: { position: 'absolute', bottom: 0, width: '100%', height: 50 },
});
