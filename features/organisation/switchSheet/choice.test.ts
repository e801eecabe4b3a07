/*
 * Checks the plain functions behind the switch sheet without rendering it. Sections built from two
 * organisations serve all cases: first the state in which the sheet opens for a slug, then the
 * place of a choice and the offsets in the list.
 */
import type { OrganizationRecord } from '../types';
import { sectionsOf, stateOnOpening } from './choice';
import { layoutOf, locationOf } from './rowLayout';

const orgList: OrganizationRecord[] = [
  {
    name: 'Acme',
    slug: 'acme',
    org_uuid: 'a',
    suborgs: [
      { name: 'Plant', slug: 'plant' },
      { name: 'Plant 2', slug: 'plant2' },
    ],
  },
  { name: 'Beta', slug: 'beta', org_uuid: 'b' },
];
const sections = sectionsOf(orgList);

// An unknown slug stays the choice although the text says that none is selected; without a slug
// there is no choice either.
it.each([
  ['beta', { choice: { orgSlug: 'beta' }, text: 'Beta' }],
  ['plant2', { choice: { orgSlug: 'acme', suborgSlug: 'plant2' }, text: 'Acme → Plant 2', expandedSlug: 'acme' }],
  ['gone', { choice: { orgSlug: 'gone' }, text: 'No org selected' }],
  [undefined, { text: 'No org selected' }],
])('opens on %s', (slug, expected) => expect(stateOnOpening(sections, slug)).toEqual(expected));

it('finds the place of a choice among headers and rows', () => {
  expect(locationOf(sections, { orgSlug: 'beta' })).toEqual({ sectionIndex: 1, itemIndex: 0 });
  expect(locationOf(sections, { orgSlug: 'acme', suborgSlug: 'plant' })).toEqual({ sectionIndex: 0, itemIndex: 0 });
  // Item 0 is the header, so the row at index 1 becomes item 2, while the row at index 0 leads to
  // the header.
  expect(locationOf(sections, { orgSlug: 'acme', suborgSlug: 'plant2' })).toEqual({ sectionIndex: 0, itemIndex: 2 });
  expect(locationOf(sections, { orgSlug: 'gone' })).toBeUndefined();
  // Header, two rows and the empty footer of Acme lie above Beta.
  expect(layoutOf(sections)[4]).toEqual({ index: 4, offset: 52 + 48 + 48, length: 52 });
});
