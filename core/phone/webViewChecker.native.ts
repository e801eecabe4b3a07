import { Platform } from 'react-native';
import { WebViewChecker as AndroidModule } from '@/modules/phone-system';
import type { WebViewChecker } from './webViewChecker.types';

export type { WebViewChecker, WebViewPackageInfo } from './webViewChecker.types';

/** null but on Android: everywhere else the system brings its own, current one. */
export const webViewChecker: WebViewChecker | null = Platform.OS === 'android' ? AndroidModule : null;
