/*
 * Checks the two rules behind the choice of a new place: canMoveTo on bare paths, and moveTargets
 * on a small asset list.
 */
import { buildAssetList, type GroupNode } from '@/features/device/assets/public';
import { sampleGroup } from '@/test/sampleSite';
import { canMoveTo, moveTargets } from './moveTargets';

// '5.81' begins with '5.8' but not with '5.8.', so it passes. A group at '5' has the parent path
// '', which is why the top is refused for it.
test.each([
  ['its own parent', '5.8', '5', false],
  ['itself', '5.8', '5.8', false],
  ['what it holds', '5.8', '5.8.9', false],
  ['a neighbour whose id begins alike', '5.8', '5.81', true],
  ['the top', '5.8', '', true],
  ['the top, where it is already', '5', '', false],
])('%s', (_, moved, target, isPossible) => {
  expect(canMoveTo(target, { fq_dg_path: moved })).toBe(isPossible);
});

test('only groups of the same owner are offered, and no powertrain', () => {
  const groups = [
    sampleGroup(1),
    sampleGroup(2, '1'),
    sampleGroup(3, '1', { is_powertrain: true }),
    sampleGroup(4, '', { suborg_uuid: 'other' }),
    sampleGroup(5, '1.3', { is_asset: true }),
  ];
  const assets = buildAssetList(groups, []);
  const moved = assets.find(({ id }) => id === '3') as GroupNode;
  // toMatchObject ignores further fields but compares the length of arrays, so one group too many
  // fails here.
  expect(moveTargets(assets, moved)).toMatchObject([
    { name: 'Asset', fq_dg_path: '', children: [{ id: '1', children: [{ id: '2', children: [] }] }] },
  ]);
});
