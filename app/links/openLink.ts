// Which screen a link opens for the signed-in user; the first rule that fits decides.
import type { Dispatch } from 'redux';
import {
  DL_IN_APP_BROWSER_SIGN_IN_REDIRECT,
  SCHEME,
  UL_ACCEPT_INVITE,
  UL_ALARMS,
  UL_DASHBOARD,
  UL_FORGOT_PASSWORD,
  UL_VERIFY_EMAIL,
  UL_WORKFLOW,
} from '@/core/config/constants';
import { VANavigationSource } from '@/core/config/enums';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { OpensScreens } from '@/core/navigation';
import { isEmailEqual } from '@/core/utils/emails';
import { getSlugAfterBaseURL } from '@/core/utils/urls';
import { selectDashboard } from '@/features/dashboard/public';
import { handleWorkflowURLNavigation } from '@/features/workflow/va/public';
import { UniversalLinkingActions, type IncomingLink } from '@/features/auth/links/actions';
import { withoutSecrets } from '@/features/auth/links/query';
import { anotherUserLoggedInAlert, showSameUserLogoutToContinue } from './linkQuestions';
import { extractDeviceIdAndTypeFromURL } from '@/features/device/device-details/public';

interface LinkContext {
  dispatch: Dispatch;
  navigation: OpensScreens;
  ownEmail: string | undefined;
  /**
   * Asked only by the rules for alarms, workflows, dashboards and devices. The rules above them
   * raise a question and leave the organisation as it is.
   */
  switchTo: (slug: string) => OrganisationSwitch;
}

/** A switch that has begun comes back here once the app is in that organisation; users have no others than their own. */
export type OrganisationSwitch = 'begun' | 'done' | 'refused';

/**
 * Keys are the device types found in a link. Another type gives undefined here, although the
 * declared type says string, so DeviceDetails can be opened without a tab name.
 */
const tabs: Record<string, string> = {
  settings: 'Settings',
  dashboard: 'Dashboard',
  data: 'Data',
  activity: 'Activity Logs',
};

/**
 * Takes the path segment after "custom-dashboard": "/acme/custom-dashboard/42" splits into "",
 * "acme", "custom-dashboard", "42" and gives "42". Without that segment indexOf gives -1, so the
 * empty text before the first slash is read and "default" results, as it does when nothing follows
 * the segment.
 */
const dashboardIdOf = (url: string): string => {
  const segments = new URL(url).pathname.split('/');
  return segments[segments.indexOf('custom-dashboard') + 1] || 'default';
};

export const openLink = (
  { url, otherInfo }: IncomingLink,
  { dispatch, navigation, ownEmail, switchTo }: LinkContext,
): void => {
  const { email } = otherInfo;
  const isOwn = isEmailEqual(email, ownEmail);
  const clear = () => dispatch(UniversalLinkingActions.resetUniversalLinkingState());
  // Lower case, so that "Acme" in a link counts as "acme"; a link without a slug gives an empty
  // text.
  const slug = getSlugAfterBaseURL(url)?.toLowerCase() ?? '';
  const device = extractDeviceIdAndTypeFromURL(url);

  // A link without an email can't be told to be another user's, so it goes on to the later rules,
  // as does an invite for the user's own address.
  if (email && !isOwn && url.includes(UL_ACCEPT_INVITE)) anotherUserLoggedInAlert(dispatch, 'Accept Invite');
  else if (email && !isOwn && url.includes(UL_VERIFY_EMAIL)) anotherUserLoggedInAlert(dispatch, 'Email Verification');
  else if (email && url.includes(UL_FORGOT_PASSWORD)) {
    // A password reset raises a question for the user's own address too; only the wording differs.
    if (isOwn) showSameUserLogoutToContinue(dispatch);
    else anotherUserLoggedInAlert(dispatch, 'Password Reset');
  } else if (url.includes(UL_ALARMS)) {
    console.debug('Alarms Universal Linking matched');
    // The time stamp makes the params differ each time, even when the same link is opened twice.
    const params = {
      navigateTS: Date.now(),
      alarmTypeKey: otherInfo.alarm_type ?? 'ASSET',
      universalLinkingOtherInfo: otherInfo,
    };
    const organisation = switchTo(slug);
    // The link must stay in the store here: it is opened again after the switch, and clearing it
    // now would lose it.
    if (organisation === 'begun') return;
    if (organisation === 'done') navigation.navigate('AlarmsStack', { screen: 'AlarmsScreen', params, pop: true });
    clear();
  } else if (url.includes(UL_WORKFLOW)) {
    if (switchTo(slug) !== 'done') return;
    handleWorkflowURLNavigation(
      url,
      otherInfo,
      slug,
      dispatch,
      navigation,
      VANavigationSource.DEEP_LINK,
      'drawer_stack',
    );
    clear();
  } else if (url.includes(UL_DASHBOARD)) {
    if (switchTo(slug) !== 'done') return;
    // The slug was settled just before, so the dashboard is chosen within the organisation of the
    // link.
    selectDashboard(dispatch, dashboardIdOf(url), navigation);
    clear();
  } else if (device) {
    if (switchTo(slug) !== 'done') return;
    const params = { tabName: tabs[device.type], deviceId: device.deviceId, navSource: 'deeplink' } as const;
    navigation.navigate('DeviceStack', { screen: 'DeviceDetails', params, pop: true });
    clear();
  } else if (url.startsWith(DL_IN_APP_BROWSER_SIGN_IN_REDIRECT)) {
    // This link has started the app and signed its user in already. If it stayed in the store, it would count as a
    // failed sign-in after the next log-out.
    clear();
  } else if (!url.includes(UL_ACCEPT_INVITE) && !url.startsWith(SCHEME)) {
    // Invites and links that start with SCHEME end without a report when no rule above took them.
    VTBugsnag.notify('Unhandled universal linking URL: ', withoutSecrets(url));
  }
};
