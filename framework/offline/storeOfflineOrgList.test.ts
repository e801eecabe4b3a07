import { keyValue } from '@/core/phone/keyValue';
import { storeOfflineOrgList } from './storeOfflineOrgList';

it('keeps what field work needs of each organisation', async () => {
  const acme = {
    slug: 'acme',
    name: 'Acme',
    org_uuid: 'u1',
    last_switched_to: true,
    suborgs: [{ slug: 'plant_1' }],
    country_code: 'NL',
  };
  storeOfflineOrgList([acme]);
  await new Promise(resolve => setImmediate(resolve));
  expect(JSON.parse((await keyValue.getItem('OFFLINE_ORG_LIST')) ?? '')).toEqual([
    { slug: 'acme', name: 'Acme', org_uuid: 'u1' },
  ]);
  expect(acme.suborgs).toHaveLength(1);
});
