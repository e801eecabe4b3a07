// Follows links and alarms of an answer into the app. The app looks at both records whenever one of them changes, the
// link first, and never empties them. So the one that was followed before is emptied here, or the app would follow it
// again.
import type { FollowedAlarm } from '@/components/webview/contracts/genAi';
import type { PageLink } from '../../link/viewLink';
import type { Followed } from './state';

type Ways = Pick<PageLink<'gen_ai'>, 'call'>;

export const followLink = (link: Ways, last: Followed, url: string): void => {
  if (last === 'alarm') link.call('setAlarmRedirectionData', { type: '', data: null });
  link.call('setURLRedirectionData', { type: 'type.redirectURL', data: { url } });
};

export const openAlarm = (link: Ways, last: Followed, alarm: FollowedAlarm): void => {
  if (last === 'link') link.call('setURLRedirectionData', { type: '', data: { url: '' } });
  link.call('setAlarmRedirectionData', { type: 'type.alarmRedirect', data: alarm });
};
