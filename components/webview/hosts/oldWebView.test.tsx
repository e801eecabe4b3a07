import { keyIsWebViewUpdateWarnIgnored } from '@/core/config/storageKeys';
import session from '@/core/utils/sessionStore';
import { keyValue } from '@/core/phone/keyValue';
import type { WebViewChecker } from '@/core/phone/webViewChecker';
import { checkAndShowOldWebViewAlert, checkWebviewPackageInfo } from './oldWebView';

type Ask = WebViewChecker['getCurrentWebViewPackageInfo'];
const mockAsk = jest.fn<void, Parameters<Ask>>();
jest.mock('@/core/phone/webViewChecker', () => ({
  webViewChecker: { getCurrentWebViewPackageInfo: (...given: Parameters<Ask>) => mockAsk(...given) },
}));

const phoneHas = (versionCode: unknown) =>
  mockAsk.mockImplementation((_onError, onSuccess) =>
    onSuccess({ packageName: 'com.android.chrome', versionCode: versionCode as number }),
  );

const warnings = async () => {
  const dispatch = jest.fn();
  await checkAndShowOldWebViewAlert(dispatch);
  return dispatch.mock.calls.length;
};

beforeEach(async () => {
  session.clear();
  await keyValue.removeItem(keyIsWebViewUpdateWarnIgnored);
});

test.each([
  [642216532, 1],
  ['642216532', 1],
  [642216533, 0],
  ['unknown', 0],
])('version %j gives %d warning', async (version, count) => {
  phoneHas(version);
  await checkWebviewPackageInfo();
  expect(await warnings()).toBe(count);
});

test.each([
  ['true', 0],
  ['false', 1],
])('with the choice "do not show again" stored as %s', async (stored, count) => {
  phoneHas(1);
  await checkWebviewPackageInfo();
  await keyValue.setItem(keyIsWebViewUpdateWarnIgnored, stored);
  expect(await warnings()).toBe(count);
});

test('no warning before the phone has answered, nor after it failed to', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  expect(await warnings()).toBe(0);
  mockAsk.mockImplementation(onError => onError(new Error('no')));
  await checkWebviewPackageInfo();
  expect(await warnings()).toBe(0);
});
