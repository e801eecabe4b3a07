export interface WebViewPackage {
  packageName: string;
  versionCode: number;
}

/** Asks which package draws the phone's web views. */
export interface WebViewChecker {
  getCurrentWebViewPackageInfo(onError: (failure: unknown) => void, onSuccess: (info: WebViewPackage) => void): void;
}
