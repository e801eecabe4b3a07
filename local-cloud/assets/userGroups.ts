// Which users look after which groups.
import { invalid } from '../core/errors';
import { texts } from '../core/fields';
import { route, type Route } from '../core/route';
import { inWorld } from '../core/world';
import { organisations } from '../organisation/data';
import { placeOf } from '../organisation/find';
import { assetsOf } from './data';
import { groupIdOf } from './records';

type Association = { user_uuid: string; asset_id: number };

const associations = inWorld(() => {
  const lists = new Map<string, Association[]>();
  for (const { slug, members } of organisations()) {
    // Groups whose id divides by five start without a user, which gives the orphan check something
    // to find. The others are dealt to the members in turn: with three members, groups 1, 2, 3, 4
    // and 6 go to the first, second, third, first and second.
    const groups = [...assetsOf(slug).groups.keys()].filter(id => id % 5 !== 0);
    lists.set(
      slug,
      groups.map((id, index) => ({ user_uuid: members[index % members.length]!.id, asset_id: id })),
    );
  }
  return lists;
});

/**
 * The list belongs to the organisation, so a sub-organisation's slug gives the same pairs.
 */
const listOf = (slug: string) => associations().get(placeOf(slug).organisation.slug) ?? [];

/** Adds and removes pairs; `toPair` says which side of the pair the request's ids stand for. */
function set(slug: string, body: unknown, toPair: (id: string) => Association) {
  // Pairs are fresh objects on each request and a Set would compare them by identity, so they are
  // compared as text.
  const key = ({ user_uuid, asset_id }: Association) => `${user_uuid} ${asset_id}`;
  const added = texts(body, 'associate').map(toPair);
  const { organisation } = placeOf(slug);
  // The check comes before the write, so one unknown group or user leaves the list as it was.
  // Pairs to remove are not checked, as an unknown one simply matches nothing.
  const { groups } = assetsOf(organisation.slug);
  if (
    added.some(
      ({ user_uuid, asset_id }) => !groups.has(asset_id) || !organisation.members.some(({ id }) => id === user_uuid),
    )
  )
    throw invalid('Unknown group or user');
  // Added pairs are dropped from the old list too and then appended, so associating a pair that
  // stands already does not double it. A pair named in both lists of the request ends up
  // associated.
  const dropped = new Set([...added, ...texts(body, 'dissociate').map(toPair)].map(key));
  associations().set(organisation.slug, [...listOf(slug).filter(pair => !dropped.has(key(pair))), ...added]);
}

const edit = { right: 'update group' };

export const routes: Route[] = [
  route('device', 'GET', 'orgs/:slug/user_group', ({ params }) => ({ results: listOf(params.slug) }), {
    right: 'view groups',
  }),
  route(
    'device',
    'POST',
    'orgs/:slug/user_group/:user',
    ({ params, body }) => set(params.slug, body, id => ({ user_uuid: params.user, asset_id: groupIdOf(id) })),
    edit,
  ),
  route(
    'device',
    'POST',
    'orgs/:slug/group_user/:group',
    ({ params, body }) => set(params.slug, body, id => ({ user_uuid: id, asset_id: groupIdOf(params.group) })),
    edit,
  ),
  route(
    'device',
    'GET',
    'orgs/:slug/device_groups/check-orphan-associations',
    ({ params }) => {
      // Both the pairs and the groups are those of the whole organisation, so a group counts as
      // looked after whichever member has it.
      const looked = new Set(listOf(params.slug).map(({ asset_id }) => asset_id));
      const { groups } = assetsOf(placeOf(params.slug).organisation.slug);
      return [...groups.values()]
        .filter(({ id }) => !looked.has(id))
        .map(({ id, name, fq_dg_path }) => ({ id, name, fq_dg_path }));
    },
    { right: 'view groups' },
  ),
];
