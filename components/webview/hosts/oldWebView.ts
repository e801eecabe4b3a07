// Charts need a fairly recent system web view; Android phones may carry an old one.
import type { Dispatch } from 'redux';
import {
  keyIsOldWebViewVersion,
  keyIsWebViewChromeManaged,
  keyIsWebViewUpdateWarnIgnored,
  keyWebViewPackageName,
} from '@/core/config/storageKeys';
import { DIALOG_WEBVIEW_WARN, showDialog } from '@/core/feedback/dialogs';
import session from '@/core/utils/sessionStore';
import { describeError } from '@/core/logging/describeError';
import { keyValue } from '@/core/phone/keyValue';
import { webViewChecker } from '@/core/phone/webViewChecker';
import { VTWebViewWarnDialogContents } from './VTWebViewWarnDialogContents';

const oldestGoodVersion = 642216533;
const systemWebViewPackage = 'com.google.android.webview';

/** Only Android answers; elsewhere the web view comes with the system or the browser. */
export const checkWebviewPackageInfo = async (): Promise<void> => {
  webViewChecker?.getCurrentWebViewPackageInfo(
    error => console.warn('Error in fetching webview package infor', describeError(error)),
    info => {
      console.info(`WebView Package Info: ${JSON.stringify(info)}`);
      session.setItem(keyIsOldWebViewVersion, Number(info.versionCode) < oldestGoodVersion);
      session.setItem(keyIsWebViewChromeManaged, info.packageName !== systemWebViewPackage);
      session.setItem(keyWebViewPackageName, info.packageName);
    },
  );
};

export const checkAndShowOldWebViewAlert = async (dispatch: Dispatch): Promise<void> => {
  if (!webViewChecker) return;
  try {
    if ((await keyValue.getItem(keyIsWebViewUpdateWarnIgnored)) === 'true') return;
  } catch (error) {
    console.warn('Old web view warning skipped', describeError(error));
    return;
  }
  if (session.getItem(keyIsOldWebViewVersion) !== true) return;
  dispatch(
    showDialog({ id: DIALOG_WEBVIEW_WARN, customComponentValue: VTWebViewWarnDialogContents, isDismissible: false }),
  );
};

export default checkAndShowOldWebViewAlert;
