// What a press inside an answer leads to.
import type { AppBridge } from '@/components/webview/bridge/appBridge';
import { useBridgeEnvelopes } from '@/components/webview/bridge/bridgeHooks';
import { type AnswerState, typeAlarmRedirect, typeURLRedirect } from '@/components/webview/contracts/genAi';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { isTablet } from '@/components/theme/metrics';
import { settings } from '@/core/config/settings';
import type { AppNavigation } from '@/core/navigation';
import { openInAppWebBrowser } from '@/core/phone/browser';
import { DeviceOrientation, rotateLock } from '@/core/phone/orientation';
import { useAppDispatch } from '@/core/store';
import { UniversalLinkingActions } from '@/features/auth/public';

export const useRedirects = (bridge: AppBridge<AnswerState>, navigation: AppNavigation, isFullScreen: boolean) => {
  const dispatch = useAppDispatch();
  const leave = () => {
    VTHapticFeedback.soft();
    if (isFullScreen && !isTablet) rotateLock(DeviceOrientation.Portrait);
  };

  useBridgeEnvelopes(bridge, 'urlRedirectData', ({ type, data: { url } }) => {
    if (type !== typeURLRedirect) return;
    if (url.startsWith(settings.BASE_PATH)) {
      leave();
      dispatch(UniversalLinkingActions.inAppURLRedirection(url));
    } else if (/^https?:\/\//.test(url)) void openInAppWebBrowser(url);
  });

  useBridgeEnvelopes(bridge, 'alarmRedirectData', ({ type, data }) => {
    if (type !== typeAlarmRedirect || !data) return;
    leave();
    const { alarmType, alarmId, alarmPhase } = data;
    const otherFeatureRedirection = { featureName: 'GenAI Bot', alarmIds: [alarmId], alarmPhase };
    const params = { navigateTS: Date.now(), alarmTypeKey: alarmType || 'SENSOR', otherFeatureRedirection };
    navigation.navigate('AlarmsStack', { screen: 'AlarmsScreen', params, pop: true });
  });
};
