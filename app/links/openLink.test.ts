import type { DialogRecord } from '@/core/feedback/dialogs';
import { settings } from '@/core/config/settings';
import type { StoreAction } from '@/core/reducer';
import { quieten } from '@/test/quietConsole';
import { getQueryVariable } from '@/features/auth/links/query';
import { findLinkedOrg } from './findLinkedOrg';
import { openLink, type OrganisationSwitch } from './openLink';

quieten('debug', 'info', 'warn', 'error');

const ownEmail = 'ada@acme.test';
const portal = (path: string) => `${settings.BASE_PATH}${path}`;

const open = (url: string, organisation: OrganisationSwitch = 'done') => {
  const dispatched: StoreAction[] = [];
  const navigate = jest.fn();
  const switchTo = jest.fn(() => organisation);
  openLink(
    { url, otherInfo: getQueryVariable(url) },
    {
      dispatch: ((action: StoreAction) => dispatched.push(action)) as never,
      navigation: { navigate },
      ownEmail,
      switchTo,
    },
  );
  const types = dispatched.map(({ type }) => type);
  return { dispatched, navigate, switchTo, isCleared: types.includes('FEATURES/UNIVERSAL-LINKING/CREATE/RESET') };
};

test.each([
  [
    'Acme/app/alarms?severity=HIGH',
    'AlarmsStack',
    { screen: 'AlarmsScreen', params: { alarmTypeKey: 'ASSET', universalLinkingOtherInfo: { severity: 'HIGH' } } },
  ],
  ['Acme/app/alarms?alarm_type=SENSOR', 'AlarmsStack', { params: { alarmTypeKey: 'SENSOR' } }],
  [
    'Acme/app/workflow/vibration-analysis?odr=1',
    'WorkflowStack',
    {
      screen: 'VAStackScreen',
      params: { analysisType: 'VA', params: { slug: 'acme', vaNavigationParams: { odr: '1' } } },
    },
  ],
  [
    'Acme/app/workflow/trend-analysis?trendType=waterfall',
    'WorkflowStack',
    { params: { analysisType: 'TA/Waterfall' } },
  ],
  [
    'Acme/app/workflow/trend-analysis?trendType=orbitPlot',
    'WorkflowStack',
    { params: { analysisType: 'TA/OrbitPlot' } },
  ],
  ['Acme/app/custom-dashboard/list', 'DashboardListStack', { screen: 'DashboardListScreen' }],
  ['Acme/app/custom-dashboard', 'DashboardStack', { screen: 'DashboardScreen' }],
  [
    'Acme/app/devices/12/activity',
    'DeviceStack',
    { screen: 'DeviceDetails', params: { tabName: 'Activity Logs', deviceId: '12', navSource: 'deeplink' } },
  ],
])('%s opens %s in its organisation, once', (path, stack, target) => {
  const { navigate, switchTo, isCleared } = open(portal(path));
  expect(switchTo).toHaveBeenCalledWith('acme');
  expect(navigate.mock.calls).toEqual([[stack, expect.objectContaining({})]]);
  expect(navigate.mock.calls[0][1]).toMatchObject(target);
  expect(isCleared).toBe(true);
});

test.each(['app/alarms', 'app/workflow/vibration-analysis?odr=1', 'app/custom-dashboard/7', 'devices/12/data'])(
  'a link to %s waits until its organisation is there',
  path => {
    const { navigate, isCleared } = open(portal(`beta/${path}`), 'begun');
    expect(navigate).not.toHaveBeenCalled();
    expect(isCleared).toBe(false);
  },
);

test.each([
  ['app/alarms?state=NEW', true],
  ['app/workflow/vibration-analysis?odr=1', false],
  ['app/custom-dashboard/7', false],
  ['devices/12/data', false],
])("a stranger's %s opens nothing; forgotten: %s", (path, isForgotten) => {
  const { navigate, isCleared } = open(portal(`beta/${path}`), 'refused');
  expect(navigate).not.toHaveBeenCalled();
  expect(isCleared).toBe(isForgotten);
});

test.each([
  [
    'auth/invite-accepted?email=bob%40acme.test',
    'Another user is already logged in. Do you wish to logout and continue Accept Invite?',
  ],
  [
    'auth/verify-email?email=bob%40acme.test',
    'Another user is already logged in. Do you wish to logout and continue Email Verification?',
  ],
  [
    'auth/forgot-password?email=bob%40acme.test',
    'Another user is already logged in. Do you wish to logout and continue Password Reset?',
  ],
  [
    'auth/forgot-password?email=Ada%40acme.test',
    'The user is already logged in. Do you wish to logout and continue Password Reset',
  ],
  ['auth/invite-accepted?email=Ada%40acme.test', undefined],
])('%s asks: %s', (path, message) => {
  const { dispatched, navigate } = open(portal(`acme/${path}`));
  expect(dispatched.map(action => (action as unknown as { payload: DialogRecord }).payload.message)).toEqual(
    message ? [message] : [],
  );
  expect(navigate).not.toHaveBeenCalled();
});

test.each([
  ['trend-analysis?trendType=pie', 'Invalid URL'],
  ['unknown?x=1', 'Invalid workflow type'],
])('an analysis that does not exist is refused: %s', (path, title) => {
  const { dispatched, navigate } = open(portal(`acme/app/workflow/${path}`));
  expect(dispatched[0]).toMatchObject({ notification: { title } });
  expect(navigate).not.toHaveBeenCalled();
});

test('the redirect that has signed its user in at the start is forgotten', () => {
  expect(open('zidurudevadedidiruv://amplify_oauth_signin?code=1&state=2').isCleared).toBe(true);
  expect(open('zidurudevadedidiruv://amplify_oauth_accept_invite?code=1&state=2').isCleared).toBe(false);
});

test('an organisation wins over a sub-organisation of the same slug, the last parent over the first', () => {
  const org = (slug: string, ...suborgs: string[]) => ({
    slug,
    name: slug,
    org_uuid: slug,
    suborgs: suborgs.map(sub => ({ slug: sub, name: `${slug}/${sub}` })),
  });
  const orgs = [org('acme', 'north', 'beta'), org('beta', 'north')];
  expect(['beta', 'north', 'south'].map(slug => findLinkedOrg(orgs, slug)?.name)).toEqual([
    'beta',
    'beta/north',
    undefined,
  ]);
});
