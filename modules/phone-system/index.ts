// The app's own Android code. Every handle is null where that code doesn't exist.
import { requireOptionalNativeModule } from 'expo';
import { PermissionsAndroid, Platform } from 'react-native';
import { appManifest } from '@/core/config/manifest';

type OnError = (failure: unknown) => void;

interface FileSaveMediaStoreCode {
  downloadAndSavePDF(url: string, fileName: string, folder: string): Promise<string>;
  saveCSVFile(text: string, name: string, folder: string): Promise<void>;
}

interface WebViewCheckerCode {
  getCurrentWebViewPackageInfo(): Promise<{ packageName: string; versionCode: number }>;
}

interface SystemSettingsCode {
  isAutoRotationOn(): Promise<boolean>;
  hasComeBack(): Promise<boolean>;
}

const mediaStore = requireOptionalNativeModule<FileSaveMediaStoreCode>('FileSaveMediaStore');
const webView = requireOptionalNativeModule<WebViewCheckerCode>('WebViewChecker');
const systemSettings = requireOptionalNativeModule<SystemSettingsCode>('SystemSettings');

/** Android 9 and older let no app write there unasked. */
const askToSave = async (): Promise<void> => {
  if (Number(Platform.Version) >= 29) return;
  const answer = await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.WRITE_EXTERNAL_STORAGE);
  if (answer !== 'granted') throw new Error('The phone does not let the app save files');
};

/** Both operations save into "Documents/" + the app's name. */
export const FileSaveMediaStore = mediaStore && {
  downloadAndSavePDF(url: string, fileName: string, onError: OnError, onSuccess: (savedName: string) => void): void {
    askToSave()
      .then(() => mediaStore.downloadAndSavePDF(url, fileName, appManifest.name))
      .then(onSuccess, onError);
  },
  saveCSVFile(text: string, name: string, onError: OnError, onSuccess: () => void): void {
    askToSave()
      .then(() => mediaStore.saveCSVFile(text, name, appManifest.name))
      .then(onSuccess, onError);
  },
};

export const WebViewChecker = webView && {
  getCurrentWebViewPackageInfo(onError: OnError, onSuccess: (info: { packageName: string; versionCode: number }) => void): void {
    webView.getCurrentWebViewPackageInfo().then(onSuccess, onError);
  },
};

/** A system without this switch turns its screen whenever the app allows it. */
export const isAutoRotationOn = async (): Promise<boolean> => (systemSettings ? systemSettings.isAutoRotationOn() : true);

/** From the recent apps, or after the system had ended the app for memory: Android hands over again what had opened it. */
export const hasComeBack = async (): Promise<boolean> => (systemSettings ? systemSettings.hasComeBack() : false);
