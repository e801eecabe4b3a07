import { Platform } from 'react-native';
import { REDIRECT_SIGN_IN_URL } from '@/core/config/constants';
import { openLink } from '@/core/phone/links';
import { quieten } from '@/test/quietConsole';
import { startWorkflow } from '@/test/workflow';
import { UniversalLinkingActions } from './actions';
import { getQueryVariable, stripQueryParams, withoutSecrets } from './query';
import { universalLinkingReducer } from './reducer';
import { watchUniversalLinkingSaga } from './saga';

let launchLink: string | null = null;
const listeners = new Set<(url: string) => void>();
jest.mock('@/core/phone/links', () => ({
  readInitialLink: async () => launchLink,
  listenToLinks: (listener: (url: string) => void) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
  openLink: (url: string) => listeners.forEach(listener => listener(url)),
}));

quieten('debug', 'info', 'warn', 'error');
beforeEach(() => {
  launchLink = null;
});

const { universalLinkingPushNotifOpened, inAppURLRedirection } = UniversalLinkingActions;
const statuses = (actions: { type: string }[]) => actions.map(({ type }) => type.split('/').pop());
const start = () => startWorkflow(watchUniversalLinkingSaga, { reducer: universalLinkingReducer });
const verifyLink = 'http://dev.localhost/acme/auth/verify-email?email=a%40acme.test&code=12+34';

test('two links one after the other: the first is done before the second starts', async () => {
  const flow = start();
  await flow.pass();
  void openLink(verifyLink);
  await flow.pass(10);
  void openLink('http://dev.localhost/beta/app/alarms?state=NEW');
  await flow.pass(80);
  expect(statuses(await flow.actions())).toEqual(['PROGRESS']);
  await flow.pass(10);
  expect(flow.state).toMatchObject({ status: 'PROGRESS', url: '' });
  await flow.pass(100);
  expect(statuses(await flow.actions())).toEqual(['SUCCESS', 'PROGRESS', 'SUCCESS']);
  expect(flow.state).toMatchObject({ status: 'SUCCESS', otherInfo: { state: 'NEW' } });
});

test('Android gets a second more to bring the app to the front', async () => {
  const system = jest.replaceProperty(Platform, 'OS', 'android');
  const flow = start();
  flow.send(inAppURLRedirection(verifyLink));
  await flow.pass(1099);
  expect(flow.state.status).toBe('PROGRESS');
  await flow.pass(1);
  expect(flow.state.status).toBe('SUCCESS');
  await flow.actions();
  system.restore();
});

test.each([
  ['started the app', () => (launchLink = verifyLink), undefined],
  ['came with a push', () => undefined, universalLinkingPushNotifOpened(verifyLink)],
  ['an answer asked to open', () => undefined, inAppURLRedirection(verifyLink)],
])('takes in the link that %s', async (_, prepare, action) => {
  prepare();
  const flow = start();
  if (action) flow.send(action);
  await flow.pass(100);
  await flow.actions();
  expect(flow.state).toEqual({
    status: 'SUCCESS',
    url: verifyLink,
    otherInfo: { email: 'a@acme.test', code: '12 34' },
  });
});

test('the link that started the app is opened once, also when all workflows begin anew', async () => {
  launchLink = 'http://dev.localhost/acme/app/alarms?severity=1';
  const first = start();
  await first.pass(100);
  expect(statuses(await first.actions())).toEqual(['PROGRESS', 'SUCCESS']);
  const second = start();
  await second.pass(100);
  expect(await second.actions()).toEqual([]);
});

test.each([
  ['   ', 'INIT', 0],
  ['zidurudevadedidiruv://amplify_oauth_signout', 'INIT', 0],
  ['zidurudevadedidiruv://amplify_oauth_signout?', 'SUCCESS', 2],
  ['no address', 'ERROR', 2],
])('the link "%s" ends as %s', async (url, status, count) => {
  const flow = start();
  await flow.pass();
  void openLink(url);
  await flow.pass(100);
  expect(await flow.actions()).toHaveLength(count);
  expect(flow.state.status).toBe(status);
});

test('an alarm link waits while its user signs in at a provider', () => {
  const { universalLinkingProgress, universalLinkingSuccess, resetUniversalLinkingState } = UniversalLinkingActions;
  const alarms = { url: 'http://dev.localhost/acme/app/alarms', otherInfo: {} };
  const answer = { url: `${REDIRECT_SIGN_IN_URL}?code=1`, otherInfo: {} };
  const actions = [alarms, answer].flatMap(link => [universalLinkingProgress(), universalLinkingSuccess(link)]);
  const signedIn = actions.reduce(universalLinkingReducer, undefined as never);
  expect(signedIn.url).toBe(answer.url);
  const after = universalLinkingReducer(signedIn, resetUniversalLinkingState());
  expect(after).toEqual({ ...alarms, status: 'SUCCESS' });
  expect(universalLinkingReducer(after, resetUniversalLinkingState()).status).toBe('INIT');
});

test('the first or the last value of a key that occurs twice', () => {
  const url = 'http://x.test/?a=1&a=2&empty&b=%zz';
  expect(getQueryVariable(url)).toMatchObject({ a: '2', empty: '' });
  expect(['a', 'empty', 'b', 'none'].map(name => stripQueryParams(name, url))).toEqual(['1', '', '%zz', null]);
});

test('a log line shows what a link asks for, and no value', () => {
  const url = 'http://x.test/auth/invite-accepted?email=a&password=hidden&code=hidden#end';
  expect(withoutSecrets(url)).toBe('http://x.test/auth/invite-accepted?email=***&password=***&code=***#end');
  const lines = jest.spyOn(console, 'debug').mockImplementation(() => undefined);
  getQueryVariable(url);
  expect(JSON.stringify(lines.mock.calls)).not.toContain('hidden');
});
