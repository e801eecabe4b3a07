/*
 * Builds an asset list from sample groups and one device, and checks which of them the picker
 * keeps.
 */
import { sampleDevice, sampleGroup } from '@/test/sampleSite';
import { buildAssetList } from '@/features/device/assets/public';
import { pickableGroups } from './pickableGroups';

test('the picker offers plain groups only, each below its parent', () => {
  const groups = [
    sampleGroup(1),
    sampleGroup(2, '1'),
    sampleGroup(3, '1.2'),
    sampleGroup(4, '1', { is_powertrain: true }),
    sampleGroup(5, '', { is_asset: true }),
    sampleGroup(6, '', { is_asset: undefined }),
  ];
  // Groups 4 and 5 are machines, 6 doesn't say, and 7 is a device, so only the chain 1, 1.2, 1.2.3
  // is left.
  expect(pickableGroups(buildAssetList(groups, [sampleDevice(7, '1')]))).toMatchObject([
    {
      id: '1',
      fq_dg_path: '1',
      suborg_uuid: 'plant',
      children: [{ id: '2', children: [{ id: '3', name: 'Group 3', fq_dg_path: '1.2.3', children: [] }] }],
    },
  ]);
});
