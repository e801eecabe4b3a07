export interface WebViewPackageInfo {
  packageName: string;
  versionCode: number;
}

/** Asks which package draws the phone's web views. */
export interface WebViewChecker {
  getCurrentWebViewPackageInfo(
    onError: (failure: unknown) => void,
    onSuccess: (info: WebViewPackageInfo) => void,
  ): void;
}
