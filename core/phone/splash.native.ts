import * as SplashScreen from 'expo-splash-screen';
import type { Splash } from './splash.types';

export const keepSplash: Splash['keepSplash'] = () => void SplashScreen.preventAutoHideAsync().catch(() => undefined);

export const hideSplash: Splash['hideSplash'] = () => void SplashScreen.hideAsync().catch(() => undefined);
