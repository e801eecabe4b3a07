import {
  getMainOrgNameFromOrgList,
  getOrgSubOrgNameFromUUID,
  getOrgUUIDBySlug,
  getSubOrgNameFromUUID,
  getSubOrgSlugFromUUID,
  isSuborg,
} from './orgs';

const orgs = [
  { name: 'Beta', slug: 'beta' },
  { name: 'Acme', slug: 'acme', suborgs: [{ slug: 'plant_1' }] },
];
const subOrgList = [
  { uuid: 'main', slug: '_phantom', name: '_phantom' },
  { uuid: 'one', slug: 'plant_1', name: 'Plant 1' },
];

it.each([
  ['acme', 'Acme'],
  ['plant_1', 'Acme'],
  ['gone', '_phantom'],
])('names the organisation of %p', (slug, expected) => expect(getMainOrgNameFromOrgList(orgs, slug)).toBe(expected));

it.each([
  ['one', 'plant_1', null],
  ['one', 'acme', 'Plant 1'],
  ['main', 'plant_1', 'Acme'],
  ['gone', 'acme', undefined],
])('names the place of a record of %p seen in %p', (uuid, slug, expected) =>
  expect(getOrgSubOrgNameFromUUID(uuid, subOrgList, slug, 'Acme')).toBe(expected),
);

it.each([
  ['acme', 'SUCCESS', { org_uuid: 'x' }, 'main'],
  ['plant_1', 'SUCCESS', {}, 'one'],
  ['plant_1', 'PROGRESS', {}, undefined],
  ['plant_1', 'SUCCESS', null, undefined],
  ['', 'SUCCESS', {}, undefined],
])('finds the id that records of %p carry', (slug, status, selected, expected) =>
  expect(getOrgUUIDBySlug(slug, { status, subOrgList }, selected)).toBe(expected),
);

it('turns ids into names and slugs', () => {
  expect(getSubOrgNameFromUUID('one', subOrgList)).toBe('Plant 1');
  expect(getSubOrgNameFromUUID('one', [])).toBe('one');
  expect(getSubOrgNameFromUUID('gone', subOrgList)).toBe('gone');
  expect(getSubOrgSlugFromUUID('main', subOrgList, 'acme')).toBe('acme');
  expect(getSubOrgSlugFromUUID('one', subOrgList, 'acme')).toBe('plant_1');
  expect(getSubOrgSlugFromUUID('gone', subOrgList, 'acme')).toBeUndefined();
  expect(isSuborg(subOrgList, 'plant_1')).toBe(true);
  expect(isSuborg(undefined, 'plant_1')).toBe(false);
});
