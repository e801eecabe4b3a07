import { fakeCloud } from '@/test/fakeCloud';
import { startWorkflow } from '@/test/workflow';
import { GetFeatureConfigActions as Actions } from './actions';
import { getFeatureConfigReducer as reducer } from './reducer';
import { watchGetFeatureConfig } from './saga';

const configOf = (uuid: string) => [
  { suborg_uuid: uuid, features: [{ unique_name: 'genai_chatbot', feature_config: 'true' }] },
];

it('drops the last features at once and takes only those of the newest organisation', async () => {
  fakeCloud.answers('GET orgs/acme/org_features', configOf('a'));
  fakeCloud.answers('GET orgs/beta/org_features', configOf('b'));
  const flow = startWorkflow(watchGetFeatureConfig, {
    reducer,
    state: { status: 'SUCCESS', featureConfig: configOf('old') },
  });
  flow.send(Actions.fetchOrgFeatureConfig('acme'));
  expect(flow.state).toEqual({ status: 'PROGRESS' });
  flow.send(Actions.resetOrgFeatureConfig());
  flow.send(Actions.fetchOrgFeatureConfig('beta'));
  expect(await flow.actions()).toEqual([Actions.fetchOrgFeatureConfigSuccess(configOf('b'))]);
  expect(flow.state).toEqual({ status: 'SUCCESS', featureConfig: configOf('b') });
});

it('fails silently, with every feature off', async () => {
  fakeCloud.refuses('GET orgs/acme/org_features', 500);
  const flow = startWorkflow(watchGetFeatureConfig, {
    reducer,
    state: { status: 'SUCCESS', featureConfig: configOf('a') },
  });
  flow.send(Actions.fetchOrgFeatureConfig('acme'));
  expect(await flow.actions()).toEqual([Actions.fetchOrgFeatureConfigFailure()]);
  expect(flow.state).toEqual({ status: 'ERROR' });
});
