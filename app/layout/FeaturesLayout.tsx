// Settles which user pool the app talks to before it offers anything of the cloud's.
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { FeaturesAuthRouter } from '@/app/navigation/FeaturesAuthRouter';
import { PostSplashScreenLoader } from '@/app/start/PostSplashScreenLoader';
import { VTSpinner, VTView } from '@/components/core';
import { useInternetStatus } from '@/components/hooks/useInternetStatus';
import { Colors } from '@/components/theme/Colors';
import { applyLightStatusBar } from '@/components/theme/statusBar';
import { useSlugContext } from '@/core/contexts';
import { globalNavigationRef } from '@/core/navigationRef';
import { setStatusBar } from '@/core/phone/statusBar';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { configureActions } from '@/features/auth/public';
import { ConfigurationFailed } from './ConfigurationFailed';
import { storeBuiltInProfile } from './storeBuiltInProfile';

const useCloudConfiguration = () => {
  const { slug } = useSlugContext();
  const dispatch = useAppDispatch();
  const { status, config } = useAppSelector(state => state.features.auth.configure);
  useEffect(() => {
    if (status === 'INIT') dispatch(configureActions.requestConfigs(slug ?? ''));
    if (status === 'CONFIG_RECEIVED') dispatch(configureActions.configureAmplify(config));
    if (status !== 'CONFIGURED') setStatusBar({ content: 'dark' });
  }, [status, config, slug, dispatch]);
  return status;
};

/** Field flows and analyses lie over the signed-in app, and would hide the log-in screen. */
const useUncoveredLogin = (isLoggedOut: boolean) =>
  useEffect(() => {
    if (isLoggedOut && globalNavigationRef.isReady()) globalNavigationRef.navigate('FeaturesLayout', undefined, { pop: true });
  }, [isLoggedOut]);

export const FeaturesLayout = () => {
  const configuration = useCloudConfiguration();
  const internet = useInternetStatus();
  const isLoggedOut = useAppSelector(state => state.features.auth.login.status === 'LOGGED_OUT');
  useUncoveredLogin(isLoggedOut);
  useEffect(() => {
    void storeBuiltInProfile();
    applyLightStatusBar();
  }, []);
  if (internet === 'online' && configuration === 'CONFIGURED') return <FeaturesAuthRouter />;
  if (configuration === 'ERROR') return <ConfigurationFailed />;
  if (!isLoggedOut) return <PostSplashScreenLoader />;
  return (
    <VTView style={styles.page}>
      <VTSpinner color={Colors.primary} />
    </VTView>
  );
};

const styles = StyleSheet.create({ page: { flex: 1, justifyContent: 'center', backgroundColor: Colors.backgroundSecondary } });
