// Settles which user pool the app talks to before it offers anything of the cloud's.
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { FeaturesAuthRouter } from '@/app/navigation/FeaturesAuthRouter';
import { PostSplashScreenLoader } from '@/app/start/PostSplashScreenLoader';
import { RetryPage } from '@/components/screen-state/RetryPage';
import { VTSpinner } from '@/components/kit/VTSpinner/VTSpinner';
import { VTView } from '@/components/kit/VTView/VTView';
import { useInternetStatus } from '@/components/hooks/useInternetStatus';
import { Colors } from '@/components/theme/Colors';
import { applyLightStatusBar } from '@/components/theme/statusBar';
import { useSlugContext } from '@/core/contexts';
import { globalNavigationRef } from '@/core/navigationRef';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { configureActions } from '@/features/auth/public';
import { storeBuiltInProfile } from './storeBuiltInProfile';

const useCloudConfiguration = () => {
  const { slug } = useSlugContext();
  const dispatch = useAppDispatch();
  const { status, config } = useAppSelector(state => state.features.auth.configure);
  const request = useCallback(() => void dispatch(configureActions.requestConfigs(slug ?? '')), [dispatch, slug]);
  useEffect(() => {
    if (status === 'INIT') request();
    if (status === 'CONFIG_RECEIVED') dispatch(configureActions.configureAmplify(config));
    if (status !== 'CONFIGURED') applyLightStatusBar();
  }, [status, config, request, dispatch]);
  return { status, request };
};

/** Field flows and analyses lie over the signed-in app, and would hide the log-in screen. */
const useUncoveredLogin = (isLoggedOut: boolean) =>
  useEffect(() => {
    if (isLoggedOut && globalNavigationRef.isReady())
      globalNavigationRef.navigate('FeaturesLayout', undefined, { pop: true });
  }, [isLoggedOut]);

/** Whoever is at work stays there while the network is away or in doubt: the no-internet page only lies over it. */
const useKeptOpen = (isConfigured: boolean, isOnline: boolean): boolean => {
  const [wasOpen, setWasOpen] = useState(false);
  const isOpen = isConfigured && (isOnline || wasOpen);
  if (isOpen !== wasOpen) setWasOpen(isOpen);
  return isOpen;
};

export const FeaturesLayout = () => {
  const configuration = useCloudConfiguration();
  const internet = useInternetStatus();
  const isLoggedOut = useAppSelector(state => state.features.auth.login.status === 'LOGGED_OUT');
  const isOpen = useKeptOpen(configuration.status === 'CONFIGURED', internet === 'online');
  useUncoveredLogin(isLoggedOut);
  useEffect(() => {
    void storeBuiltInProfile();
    applyLightStatusBar();
  }, []);
  if (isOpen) return <FeaturesAuthRouter />;
  if (configuration.status === 'ERROR') return <RetryPage onRetry={configuration.request} />;
  if (!isLoggedOut) return <PostSplashScreenLoader />;
  return (
    <VTView style={styles.page}>
      <VTSpinner color={Colors.primary} />
    </VTView>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', backgroundColor: Colors.backgroundSecondary },
});
