/*
 * Runs `entryToSelect` over lists with marks at different levels.
 */
import type { OrganizationRecord } from '../types';
import { entryToSelect } from './entryToSelect';

const org = (
  slug: string,
  isMarked: boolean,
  suborgs: { slug: string; name: string; last_switched_to?: boolean }[] = [],
): OrganizationRecord => ({
  name: slug,
  slug,
  org_uuid: slug,
  last_switched_to: isMarked,
  suborgs,
});
const marked = (slug: string) => ({ slug, name: slug, last_switched_to: true });

// In the second row the marked entries are a1, a2 and b, so 'b' is taken. In the third the mark of
// 'a' hides 'a1', which leaves a and b1, and the last is 'b1'.
it.each([
  ['a lone organisation, whatever is marked inside it', [org('a', false, [marked('a1')])], 'a'],
  ['the last marked entry of several', [org('a', false, [marked('a1'), marked('a2')]), org('b', true)], 'b'],
  [
    'a marked sub-organisation after a marked organisation',
    [org('a', true, [marked('a1')]), org('b', false, [marked('b1')])],
    'b1',
  ],
  ['nothing when nothing is marked', [org('a', false), org('b', false)], undefined],
  ['nothing of an empty list', [], undefined],
])('selects %s', (_, list, slug) => expect(entryToSelect(list)?.slug).toBe(slug));
