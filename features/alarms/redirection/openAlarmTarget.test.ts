import { VANavigationSource } from '@/core/config/enums';
import { settings } from '@/core/config/settings';
import { openInAppWebBrowser } from '@/core/phone/browser';
import type { StoreAction } from '@/core/reducer';
import { quieten } from '@/test/quietConsole';
import { toastsIn } from '@/test/toasts';
import { openAlarmTarget } from './openAlarmTarget';

quieten('debug', 'info', 'warn', 'error');

jest.mock('@/core/phone/browser', () => ({ openInAppWebBrowser: jest.fn() }));

const dayMs = 86_400_000;
const now = Date.UTC(2026, 0, 31);
beforeEach(() => jest.useFakeTimers({ now }));
afterEach(() => jest.useRealTimers());

type Target = Parameters<typeof openAlarmTarget>[0];

const open = async (target: Partial<Target>, slug?: string) => {
  const dispatched: StoreAction[] = [];
  const navigate = jest.fn();
  const whole: Target = {
    deviceIds: [5, 6],
    eventIds: [],
    latest: now - 5 * dayMs,
    type: 'vibrationAnalysis',
    alarmType: 'SENSOR',
    ...target,
  };
  const dispatch = ((action: StoreAction) => dispatched.push(action)) as never;
  await openAlarmTarget(whole, { slug, dispatch, navigation: { navigate, goBack: jest.fn() } });
  return { navigate, toasts: toastsIn(dispatched).map(({ title }) => title) };
};

const analysis = (vaNavigationParams: object, source = VANavigationSource.ALARM, analysisType = 'VA') => ({
  screen: 'VAStackScreen',
  params: { analysisType, params: { slug: 'acme', source, vaNavigationParams } },
});
const around = { sensorKeys: '5,6', startts: now - 30 * dayMs, endts: now };
const late = analysis({ endts: now + dayMs / 24 + 1 });
const portal = (path: string) => `${settings.BASE_PATH}${path}`;

it.each<[string, Partial<Target>, string, object]>([
  ['30 days up to now', {}, 'GlobalWorkflowStack', analysis(around)],
  ['its own event, though the phone is an hour slow', { latest: now + dayMs / 24 }, 'GlobalWorkflowStack', late],
  [
    'the first event, for a powertrain',
    { eventIds: [7, 8], source: VANavigationSource.POWERTRAIN },
    'GlobalWorkflowStack',
    analysis({ ...around, eventId: '7' }, VANavigationSource.POWERTRAIN),
  ],
  [
    'a trend',
    { type: 'waterfall', url: portal('acme/app/workflow/trend-analysis?trendType=waterfall') },
    'GlobalWorkflowStack',
    analysis({ trendType: 'waterfall' }, VANavigationSource.ALARM, 'TA/Waterfall'),
  ],
  [
    "a sensor's data",
    { type: 'sensorData', url: portal('acme/devices/12/data?dp=3') },
    'DeviceStack',
    { params: { deviceId: '12', tabName: 'Data', navSource: 'sensor_alarms', otherParams: { dp: '3' } } },
  ],
  [
    "a sensor's dashboard, for a powertrain",
    { type: 'sensorDashboard', url: portal('acme/devices/12'), source: 'powertrain_screen' },
    'DeviceStack',
    { params: { deviceId: '12', tabName: 'Dashboard', navSource: 'powertrain_screen' } },
  ],
])('an alarm leads to %s', async (_, target, stack, destination) => {
  const { navigate, toasts } = await open(target, 'acme');
  expect(navigate.mock.calls).toEqual([[stack, expect.objectContaining({})]]);
  expect(navigate.mock.calls[0][1]).toMatchObject(destination);
  expect(toasts).toEqual([]);
});

it.each<[string, Partial<Target>, string]>([
  ['Failed to redirect', {}, ''],
  ['Unsupported Redirect URL', { type: 'assetDashboard' }, 'acme'],
  ['Invalid Redirect URL', { type: 'custom' }, 'acme'],
  ['Invalid Redirect URL', { type: 'custom', url: 'no address' }, 'acme'],
  ['Invalid Redirect URL', { type: 'orbitPlot' }, 'acme'],
  ['Invalid Redirect URL', { type: 'waterfall', url: portal('acme/app/workflow/trend-analysis') }, ''],
  ['Invalid Redirect URL', { type: 'sensorData', url: 'https://elsewhere.test/devices/12' }, 'acme'],
  ['Invalid Redirect URL', { type: 'sensorData', url: settings.BASE_PATH }, 'acme'],
])('"%s" is told for %j', async (title, target, slug) => {
  jest.mocked(openInAppWebBrowser).mockRejectedValue(new Error('Unsupported scheme'));
  const { navigate, toasts } = await open(target, slug);
  expect([toasts, navigate.mock.calls]).toEqual([[title], []]);
});
