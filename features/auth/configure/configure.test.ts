import { settings } from '@/core/config/settings';
import { configuration } from '@/core/identity/configuration';
import { fakeCloud } from '@/test/fakeCloud';
import { quieten } from '@/test/quietConsole';
import { startWorkflow } from '@/test/workflow';
import { configureActions } from './actions';
import { ConfigReducer } from './reducer';
import { configureSagas } from './saga';

quieten('info', 'warn', 'error');

const fetchFor = async (slug: string) => {
  const flow = startWorkflow(configureSagas, { reducer: ConfigReducer });
  flow.send(configureActions.requestConfigs(slug));
  await flow.actions();
  return flow;
};

test.each([
  ['', 'auth/config/'],
  ['device-co', 'auth/config/device-co'],
])('the settings of "%s" come from the organisation service', async (slug, path) => {
  fakeCloud.answers(`GET ${path}`, { authenticationFlowType: 'USER_SRP_AUTH' });
  const flow = await fetchFor(slug);
  expect(fakeCloud.requests()).toMatchObject([{ service: settings.HOST_API }]);
  expect(flow.state).toEqual({ status: 'CONFIG_RECEIVED', config: { authenticationFlowType: 'USER_SRP_AUTH' } });
});

test('without an answer the built-in user pool serves', async () => {
  fakeCloud.refuses('GET auth/config/', 500);
  const flow = await fetchFor('');
  expect(flow.state.config).toEqual({
    region: settings.AUTH_REGION,
    userPoolId: settings.AUTH_USER_POOL_ID,
    userPoolWebClientId: settings.AUTH_USER_POOL_WEB_CLIENT,
  });
});

test('a service that says nothing holds the start up for a few seconds only', async () => {
  fakeCloud.answers('GET auth/config/', () => new Promise(() => undefined));
  const flow = startWorkflow(configureSagas, { reducer: ConfigReducer });
  flow.send(configureActions.requestConfigs(''));
  await flow.pass(5000);
  await flow.actions();
  expect(flow.state.status).toBe('CONFIG_RECEIVED');
});

test('an organisation can not name another user pool', async () => {
  const flow = startWorkflow(configureSagas, { reducer: ConfigReducer });
  flow.send(configureActions.configureAmplify({ userPoolId: 'foreign_pool', mandatorySignIn: false }));
  await flow.actions();
  expect(flow.state.status).toBe('CONFIGURED');
  expect(configuration()).toMatchObject({ userPoolId: settings.AUTH_USER_POOL_ID, mandatorySignIn: false });
});
