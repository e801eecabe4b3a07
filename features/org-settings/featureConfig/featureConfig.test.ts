import { organisationLeft } from '@/core/sagas/resetTypes';
import { fakeCloud } from '@/test/fakeCloud';
import { startWorkflow } from '@/test/workflow';
import { GetFeatureConfigActions as Actions } from './featureConfig';
import { getFeatureConfigReducer as reducer } from './featureConfig';
import { watchGetFeatureConfig } from './featureConfig';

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
  flow.send(organisationLeft());
  expect(flow.state).toEqual({ status: 'INIT' });
  flow.send(Actions.fetchOrgFeatureConfig('beta'));
  expect(await flow.actions()).toEqual([Actions.fetchOrgFeatureConfigSuccess(configOf('b'))]);
  expect(flow.state).toEqual({ status: 'SUCCESS', featureConfig: configOf('b') });
});

it('fails silently, with every feature off', async () => {
  fakeCloud.refuses('GET orgs/acme/org_features', 500);
  const flow = startWorkflow(watchGetFeatureConfig, {
    reducer,
  });
  flow.send(Actions.fetchOrgFeatureConfig('acme'));
  expect(await flow.actions()).toEqual([Actions.fetchOrgFeatureConfigFailure()]);
  expect(flow.state).toEqual({ status: 'ERROR' });
});
