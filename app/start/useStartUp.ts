// What runs once while the splash screen is up, and when it may go.
import { useEffect, useState } from 'react';
import { Colors } from '@/components/theme/Colors';
import { isTablet } from '@/components/theme/metrics';
import { checkWebviewPackageInfo } from '@/components/webview/hosts/oldWebView';
import { createNotifChannelsAndGroups } from '@/core/channels/notificationChannels';
import { describeError } from '@/core/logging/describeError';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { checkDeviceIntegrity } from '@/core/phone/deviceIntegrity';
import { DeviceOrientation, rotateLock } from '@/core/phone/orientation';
import { pushMessaging } from '@/core/phone/push';
import { hideSplash } from '@/core/phone/splash';
import { setNavigationBarColour } from '@/core/phone/statusBar';
import { getEnvName } from '@/core/utils/urls';
import { fetchFonts } from './fetchFonts';
import { forgetBrokerConnection, noteOwnerOfCaptures, switchTestLogsOn } from './startValues';

// The first drawing with the fonts is on screen by then.
const splashPauseMs = 50;

// Without its fonts the app is drawn in the system's, which is better than not at all.
const fontsOrNone = () => fetchFonts().catch(error => console.warn('Fetch fonts error:', describeError(error)));

const prepare = () => {
  VTBugsnag.setContext('Entering App');
  VTBugsnag.addMetadata(VTBugsnag.accountDetails, { env: getEnvName(), is_logged_in: false });
  void checkWebviewPackageInfo().then(() => console.info('Done checking for Webview Package Info'));
  switchTestLogsOn();
  void forgetBrokerConnection();
  noteOwnerOfCaptures();
  if (!isTablet) rotateLock(DeviceOrientation.Portrait);
  setNavigationBarColour(Colors.backgroundSecondary);
  createNotifChannelsAndGroups().catch(error =>
    console.warn('Notification channels are incomplete:', describeError(error)),
  );
};

const listenToOpenedPush = () =>
  pushMessaging.listenToOpenedPush(({ messageId }) =>
    console.debug('Notification caused app to open from background state:', messageId),
  );

export const useStartUp = () => {
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    const integrity = checkDeviceIntegrity();
    const fonts = fontsOrNone();
    prepare();
    const stopListening = listenToOpenedPush();
    let timer: ReturnType<typeof setTimeout> | undefined;
    void Promise.all([fonts, integrity]).then(() => {
      timer = setTimeout(() => {
        hideSplash();
        setIsReady(true);
      }, splashPauseMs);
    });
    return () => {
      stopListening();
      clearTimeout(timer);
    };
  }, []);
  return isReady;
};
