// Everything that surrounds the screens: theme, store, organisation, rights, dialogs, toasts and sheets.
import { NavigationContainer } from '@react-navigation/native';
import { type ReactNode, useMemo, useState } from 'react';
import { PaperProvider } from 'react-native-paper';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { store } from '@/app/store/store';
import { InAppUpdateChecker } from '@/app/update/InAppUpdateChecker';
import { ignoreSecondPress } from '@/components/kit/VTModal/secondPress';
import { ModalHost } from '@/components/kit/VTModal/ModalHost';
import { bottomSheetRef } from '@/components/kit/VTBottomSheet/bottomSheetRef';
import { VTBottomSheetController } from '@/components/kit/VTBottomSheet/VTBottomSheetController';
import { VTModalController } from '@/components/hosts/dialogs';
import { VTToast } from '@/components/hosts/toasts';
import { customThemePaper } from '@/components/theme/theme';
import { SlugContext } from '@/core/contexts';
import { globalNavigationRef } from '@/core/navigationRef';
import { AccessControl } from '@/core/identity/rights';
import { NoInternetConnectionContainer } from './noInternet/NoInternetConnectionContainer';
import { useNoInternetOverlay } from './noInternet/useNoInternetOverlay';
import { RootStack } from './RootStack';
import { useShakeToMailLogs } from './useShakeToMailLogs';

const AccountProviders = ({ children }: { children: ReactNode }) => {
  const [slug, setSlug] = useState<string | undefined>();
  const [permissions, setPermissions] = useState<readonly string[]>();
  const slugValue = useMemo(() => ({ slug, setSlug }), [slug]);
  const accessValue = useMemo(() => ({ permissions, setPermissions }), [permissions]);
  return (
    <SlugContext value={slugValue}>
      <AccessControl value={accessValue}>{children}</AccessControl>
    </SlugContext>
  );
};

const NoInternetOverlay = () => {
  const { isShown, setIsInternetViewHidden } = useNoInternetOverlay();
  return isShown ? <NoInternetConnectionContainer setIsInternetViewHidden={setIsInternetViewHidden} /> : null;
};

export const AppLayout = () => {
  useShakeToMailLogs();
  return (
    <PaperProvider theme={customThemePaper}>
      <Provider store={store}>
        <SafeAreaProvider>
          <AccountProviders>
            <ModalHost>
              <VTModalController />
              <VTToast />
              {/* What lies where a screen was opened or left isn't meant by the second half of a double press. */}
              <NavigationContainer ref={globalNavigationRef} onStateChange={ignoreSecondPress}>
                <RootStack />
              </NavigationContainer>
              <VTBottomSheetController ref={bottomSheetRef} />
              <NoInternetOverlay />
            </ModalHost>
          </AccountProviders>
          <InAppUpdateChecker />
        </SafeAreaProvider>
      </Provider>
    </PaperProvider>
  );
};
