import { sampleGroup } from '@/test/sampleSite';
import { buildAssetList } from './assetNodes';
import { getBreadcrumb, pathOfCrumb } from './breadcrumb';

const nodes = buildAssetList([sampleGroup(12, '', { name: 'Hall' }), sampleGroup(31, '12', { name: 'Line' })], []);

test('each crumb leads to its own level, also where a name is not known yet', () => {
  for (const known of [nodes, [], nodes.slice(1)]) {
    const crumbs = getBreadcrumb(known, '12.31');
    expect(crumbs.nameArray.map((_, place) => pathOfCrumb(crumbs, place))).toEqual(['', '12', '12.31']);
  }
  expect(getBreadcrumb(nodes, '12.31').nameArray).toEqual(['Assets', 'Hall', 'Line']);
  expect(getBreadcrumb(nodes, '').nameArray).toEqual(['Assets']);
});
