import { sampleDevice, sampleGroup } from '@/test/sampleSite';
import type { AssetListNode } from '../types';
import { buildAssetList, formDeviceGroups } from './assetNodes';
import { getFilteredDeviceGroupList } from './filteredView';
import {
  getDeviceNameFromDeviceId,
  getDeviceNamesByDeviceIds,
  getGroupByfqdgPath,
  isPowertrainAt,
  openGroupAt,
} from './lookups';
import {
  getFQDGPathArrayFromCurrentFQDGPath,
  getFQDGPathFromFQDGPathArray,
  getGroupNameArrayFromFQDGPath,
} from '@/core/records/groupPaths';
import { type AssetTreeNode, transformDeviceGroupToTreeNodes } from './treeNodes';

const groups = [
  sampleGroup(120, '', { name: 'annex' }),
  sampleGroup(31, '12', { name: 'Press line', suborg_uuid: 'other' }),
  sampleGroup(12, '', { name: 'Hall' }),
  sampleGroup(40, '12', { name: 'Pump train', is_powertrain: true }),
  sampleGroup(77, '99', { name: 'Left behind' }),
];
const devices = [
  sampleDevice(5, '12.31', { name: 'b motor' }),
  sampleDevice(12, '', { name: 'A yard sensor' }),
  sampleDevice(6, '120', { name: 'motor of the annex' }),
  sampleDevice(7, 'None', { name: 'c nowhere' }),
  sampleDevice(8, '88', { name: 'D orphan' }),
];
const list = buildAssetList(groups, devices);
const names = (nodes: readonly AssetListNode[]) => nodes.map(({ name }) => name);

test('groups come level by level, then sensors, each in name order, and know who holds them', () => {
  expect(list.map(({ name, level, head_id }) => [name, level, head_id])).toEqual([
    ['annex', 1, -1],
    ['Hall', 1, -1],
    ['Left behind', 2, -1],
    ['Press line', 2, '12'],
    ['Pump train', 2, '12'],
    ['A yard sensor', 1, -1],
    ['b motor', 3, '31'],
    ['c nowhere', 2, -1],
    ['D orphan', 2, -1],
    ['motor of the annex', 2, '120'],
  ]);
});

test("a record's own fields of the same names don't move it", () => {
  const odd = { level: 'high', head_id: 4, group_id: 9 };
  const nodes = buildAssetList([{ ...sampleGroup(12), ...odd }], [{ ...sampleDevice(5, '12'), ...odd }]);
  expect(nodes.map(({ level, head_id }) => [level, head_id])).toEqual([
    [1, -1],
    [2, '12'],
  ]);
});

test.each([
  ['the top', '', '', ['annex', 'Hall', 'A yard sensor']],
  ['a group', '12', '', ['Press line', 'Pump train']],
  ['a group whose parent is unknown', '99', '', ['Left behind']],
  ['a search from the top finds all levels', '', 'MOTOR', ['b motor', 'motor of the annex']],
  ['a search in group 12 leaves out group 120', '12', 'motor', ['b motor']],
  ['the group shown is no hit of its own search', '12', 'hall', []],
])('view of %s', (_, path, search, expected) => {
  expect(names(getFilteredDeviceGroupList(list, path, search, []))).toEqual(expected);
});

test('only groups of the same plant that are no powertrain may receive what is moved, and come first', () => {
  const moved = list.find(({ name }) => name === 'b motor')!;
  const view = getFilteredDeviceGroupList(list, '', '', [moved], true);
  expect(view).toHaveLength(list.length);
  expect(names(view.filter(({ moveEnabled }) => moveEnabled))).toEqual(['annex', 'Hall', 'Left behind']);
  expect(view.slice(0, 3).every(({ moveEnabled }) => moveEnabled)).toBe(true);
  expect(list.some(node => 'moveEnabled' in node)).toBe(false);
});

test('paths and their breadcrumbs', () => {
  expect(getFQDGPathArrayFromCurrentFQDGPath('')).toEqual(['']);
  expect(getFQDGPathArrayFromCurrentFQDGPath('12.31')).toEqual(['', '12', '31']);
  expect(getFQDGPathFromFQDGPathArray([''])).toBe('NULL');
  expect(getFQDGPathFromFQDGPathArray(['', '12', '31'])).toBe('12.31');
  expect(getGroupNameArrayFromFQDGPath(list, '12.31')).toEqual(['Assets', 'Hall', 'Press line']);
  expect(getGroupNameArrayFromFQDGPath(list, '12.555')).toEqual(['Assets', 'Hall']);
});

test('lookups take ids as numbers or texts', () => {
  expect(getDeviceNameFromDeviceId(devices, '12')).toBe('A yard sensor');
  expect(getDeviceNameFromDeviceId(devices, 999)).toBe('');
  expect(getDeviceNamesByDeviceIds(devices, ['6', 5])).toEqual(['b motor', 'motor of the annex']);
  expect(getGroupByfqdgPath('12', list)?.name).toBe('Hall');
});

test.each([
  ['12', false],
  ['12.40', true],
  ['12.40.41', true],
  ['12.4', false],
  ['', false],
])('nothing is put into a machine or its parts: %s', (path, isInMachine) => {
  const parts = buildAssetList([...groups, sampleGroup(41, '12.40'), sampleGroup(4, '12')], devices);
  expect(isPowertrainAt(parts, path)).toBe(isInMachine);
  expect(openGroupAt(parts, path)?.fq_dg_path).toBe(isInMachine || path === '' ? undefined : path);
});

describe('tree nodes', () => {
  const shape = (nodes: readonly AssetTreeNode[]): unknown =>
    nodes.map(({ id, children }) => (children.length ? [id, shape(children)] : id));

  test('groups alone nest under plain ids, and carry the fields asked for', () => {
    const nodes = transformDeviceGroupToTreeNodes(groups, {
      includeEmptyGroups: true,
      includeNodeKeys: ['suborg_uuid'],
    });
    expect(shape(nodes)).toEqual(['120', ['12', ['31', '40']], '77']);
    expect(nodes[0]).toEqual({ id: '120', name: 'annex', suborg_uuid: 'plant', children: [] });
  });

  test('the whole list without options keeps group 12 and sensor 12 apart and drops empty groups', () => {
    expect(shape(transformDeviceGroupToTreeNodes(list))).toEqual([
      ['120.', ['6']],
      ['12.', [['31.', ['5']]]],
      '12',
      '7',
      '8',
    ]);
  });
});

test('records are never changed', () => {
  const frozenGroups = groups.map(group => Object.freeze({ ...group }));
  const frozenDevices = devices.map(device => Object.freeze({ ...device }));
  expect(() => formDeviceGroups(frozenGroups, frozenDevices, '12', 'a', list.slice(0, 1))).not.toThrow();
});
