// Opens what an alarm points to: an analysis, a sensor's details or a web page.
import type { Dispatch } from 'redux';
import { VANavigationSource } from '@/core/config/enums';
import { toast, TOAST_INVALID_ALARM_REDIRECT } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { AppNavigation } from '@/core/navigation';
import { openInAppWebBrowser } from '@/core/phone/browser';
import { alarmListSource, type AlarmTypeKey } from '@/core/records/alarm';
import { getNDaysWindowStartAndEndEpoch } from '@/core/utils/dates';
import { getSlugAfterBaseURL } from '@/core/utils/urls';
import { getQueryVariable } from '@/features/auth/public';
import { handleDeviceDetailsURLNavigation } from '@/features/device/device-details/public';
import type { DeviceDetailsSource } from '@/features/device/device-details/public';
import { handleWorkflowQueryParamsNavigation, handleWorkflowURLNavigation } from '@/features/workflow/va/public';

/** Where the alarm's card stands, which is where "back" leads. */
export type AlarmNavigationSource = VANavigationSource | DeviceDetailsSource;

interface AlarmTarget {
  deviceIds: readonly number[];
  eventIds: readonly (number | string)[];
  /** Milliseconds. */
  latest: number;
  type: string;
  url?: string;
  alarmType: AlarmTypeKey;
  source?: AlarmNavigationSource;
}

interface Surroundings {
  slug?: string;
  dispatch: Dispatch;
  navigation: AppNavigation;
}

const failureToast = (title: string, message = '') =>
  toast({ title, message, kind: 'error', id: TOAST_INVALID_ALARM_REDIRECT });

const analysedDays = 30;
/** Events carry microseconds, which the time of an alarm leaves out. */
const roundingMs = 1;

const openAnalysis = (
  { deviceIds, eventIds, latest, source }: AlarmTarget,
  { slug, dispatch, navigation }: Surroundings,
) => {
  if (!slug) return void dispatch(failureToast('Failed to redirect', 'Invalid org slug'));
  const [startts, endts] = getNDaysWindowStartAndEndEpoch(latest + roundingMs, analysedDays);
  const [eventId] = eventIds;
  const params = {
    sensorKeys: deviceIds.join(','),
    startts,
    endts,
    ...(eventId !== undefined && { eventId: String(eventId) }),
  };
  const from = typeof source === 'number' ? source : VANavigationSource.ALARM;
  handleWorkflowQueryParamsNavigation(slug, params, from, 'VA', dispatch, navigation, 'global');
};

const openTrend = ({ url }: AlarmTarget, { slug, dispatch, navigation }: Surroundings) => {
  if (!url || !slug) return void dispatch(failureToast('Invalid Redirect URL'));
  const { ALARM } = VANavigationSource;
  handleWorkflowURLNavigation(url, getQueryVariable(url), slug, dispatch, navigation, ALARM, 'global');
};

const openSensor = ({ url, type, alarmType, source }: AlarmTarget, { dispatch, navigation }: Surroundings) => {
  if (!url || !getSlugAfterBaseURL(url)) return void dispatch(failureToast('Invalid Redirect URL'));
  const from = typeof source === 'string' ? source : alarmListSource[alarmType];
  handleDeviceDetailsURLNavigation(url, navigation, dispatch, from, type, getQueryVariable(url));
};

const openPage = async ({ url }: AlarmTarget, { dispatch }: Surroundings) => {
  try {
    if (url) return await openInAppWebBrowser(url);
  } catch (error) {
    // Phones refuse what isn't the address of a web page.
    VTBugsnag.notify("An alarm's page could not be opened", error);
  }
  dispatch(failureToast('Invalid Redirect URL'));
};

export const openAlarmTarget = async (target: AlarmTarget, around: Surroundings): Promise<void> => {
  console.debug(`Alarm redirectURL = ${target.url}`);
  console.debug(`Alarm redirectionURLType = ${target.type}`);
  switch (target.type) {
    case 'assetDashboard':
      around.dispatch(
        failureToast('Unsupported Redirect URL', 'Asset dashboard is currently unsupported on the mobile app.'),
      );
      return;
    case 'custom':
      return openPage(target, around);
    case 'orbitPlot':
    case 'waterfall':
      return openTrend(target, around);
    case 'sensorDashboard':
    case 'sensorData':
      return openSensor(target, around);
    default:
      openAnalysis(target, around);
  }
};
