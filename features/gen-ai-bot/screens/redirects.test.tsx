import { act } from '@testing-library/react-native';
import { createAnswerBridge, typeAlarmRedirect, typeURLRedirect } from '@/components/webview/contracts/genAi';
import { settings } from '@/core/config/settings';
import type { AppNavigation } from '@/core/navigation';
import { phoneRecords } from '@/core/phone/records';
import { renderInApp } from '@/test/render';
import { useRedirects } from './useRedirects';

const navigate = jest.fn();
const navigation = { navigate } as unknown as AppNavigation;
type Bridge = ReturnType<typeof createAnswerBridge>;

const Answer = ({ bridge, isFullScreen }: { bridge: Bridge; isFullScreen: boolean }) => {
  useRedirects(bridge, navigation, isFullScreen);
  return null;
};

const calls = () =>
  phoneRecords
    .splice(0)
    .filter(({ service }) => service === 'orientation' || service === 'browser')
    .map(({ service, args }) => [service, args[0]]);

beforeEach(() => {
  Object.assign(window, { open: () => null });
  navigate.mockClear();
  calls();
});

const portalLink = `${settings.BASE_PATH}acme/app/alarms`;

test.each([
  ['a portal link in a bubble', portalLink, false, [], 1],
  ['a portal link over the whole phone', portalLink, true, [['orientation', 'portrait']], 1],
  ['any other page', 'https://a.test/x', true, [['browser', 'https://a.test/x']], 0],
  ['what is no web page', 'mailto:a@a.test', false, [], 0],
])('%s leads where it should', async (_name, url, isFullScreen, phone, links) => {
  const bridge = createAnswerBridge();
  const { dispatched } = renderInApp(<Answer bridge={bridge} isFullScreen={isFullScreen} />);
  await act(() => bridge.getState().setURLRedirectionData({ type: typeURLRedirect, data: { url } }));
  expect(calls()).toEqual(phone);
  expect(dispatched.filter(action => 'url' in action && action.url === url)).toHaveLength(links);
});

test('an alarm of no known type is looked for among those of sensors', async () => {
  const bridge = createAnswerBridge();
  renderInApp(<Answer bridge={bridge} isFullScreen={false} />);
  const data = { alarmId: 7, alarmPhase: 'active_alarms' as const };
  await act(() => bridge.getState().setAlarmRedirectionData({ type: typeAlarmRedirect, data }));
  const otherFeatureRedirection = { featureName: 'GenAI Bot', alarmIds: [7], alarmPhase: 'active_alarms' };
  const params = expect.objectContaining({ alarmTypeKey: 'SENSOR', otherFeatureRedirection });
  expect(navigate).toHaveBeenCalledWith('AlarmsStack', { screen: 'AlarmsScreen', params, pop: true });
});
