import type { WebViewChecker } from './webViewChecker.types';

export type { WebViewChecker, WebViewPackageInfo } from './webViewChecker.types';

/** null but on Android: everywhere else the system brings its own, current one. */
export const webViewChecker: WebViewChecker | null = null as WebViewChecker | null;
