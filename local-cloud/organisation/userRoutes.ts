// The users of an organisation: own record, list, block, role, notices, removal.
import { invalid, notFound } from '../core/errors';
import { flagOr, filledText, text, textOr } from '../core/fields';
import { route, type Route } from '../core/route';
import { MAIN, type Member } from './data';
import { memberByEmail, placeOf, type Place } from './find';
import { withdraw } from './invitations';
import { tellUser, userRecord } from './views';

/**
 * Searches the whole organisation, even when the slug in the path was that of a sub-organisation.
 */
function memberOf(place: Place, id: string): Member {
  const member = place.organisation.members.find(entry => entry.id === id);
  if (!member) throw notFound(`User ${id}`);
  return member;
}

/**
 * Returns the stored member, which the PATCH route changes in place, next to a record that is a
 * snapshot of this moment. A role id that matches no role gives an empty role name and no actions
 * instead of an error.
 */
function selfOf(slug: string, email: string) {
  const { organisation } = placeOf(slug);
  const member = memberByEmail(organisation, email);
  if (!member) throw notFound('This user');
  const role = organisation.roles.find(({ role_id }) => role_id === member.role_id);
  return {
    member,
    record: {
      ...userRecord(organisation, member),
      role: { id: member.role_id, name: role?.name ?? '' },
      role_actions: [...(role?.actions ?? [])].map(name => ({ name })),
    },
  };
}

function listUsers(slug: string, query: URLSearchParams) {
  const { organisation, suborg } = placeOf(slug);
  const size = Number(query.get('page_size') ?? 1000);
  // Pages count from 1: page 3 with a size of 20 starts at 40 and ends before 60. Without
  // parameters the first 1000 members are sent.
  const start = (Number(query.get('page') ?? 1) - 1) * size;
  // MAIN lists everybody. A sub-organisation lists those with an entry for it, whether or not they
  // have accepted, since has ignores the value. The total is taken from this list, before the page
  // is cut out.
  const members = organisation.members.filter(member => suborg.slug === MAIN || member.memberships.has(suborg.slug));
  return {
    total: members.length,
    results: members.slice(start, start + size).map(member => userRecord(organisation, member)),
  };
}

/** Changes one user and tells everybody who has the list open. */
function edit(slug: string, id: string, change: (member: Member, place: Place) => void) {
  const place = placeOf(slug);
  const member = memberOf(place, id);
  // Runs before the broadcast, so a change that throws, for example over an unknown role, is
  // announced to nobody. The record sent and the one returned both show the state after it.
  change(member, place);
  tellUser(place.organisation, 'update', member);
  return userRecord(place.organisation, member);
}

/**
 * Takes a user out of these sub-organisations. Without any left, or with the organisation itself among them, the user
 * is no member any more.
 */
function remove(slug: string, id: string, slugs: string[]) {
  const place = placeOf(slug);
  const { organisation } = place;
  const member = memberOf(place, id);
  // Copied before the deletions below, because tellUser has to compare the old places with those
  // that remain.
  const former = [...member.memberships.keys()];
  // For a member of north and south, slugs=north removes just that entry and the user stays. No
  // slugs, or the organisation's own among them, clears both.
  const all = slugs.length === 0 || slugs.includes(organisation.slug);
  const left = all ? former : slugs;
  for (const entry of left) member.memberships.delete(entry);
  withdraw(organisation, member.email, left);
  // Sent as "add", which replaces the whole record. Clients merge an "update" into theirs, where a missing entry would
  // stay.
  if (member.memberships.size > 0) return tellUser(organisation, 'add', member, former);
  // Reached only with no memberships left. The list is replaced by a new array, so don't hold on
  // to organisation.members across this call.
  organisation.members = organisation.members.filter(entry => entry !== member);
  // As the memberships are empty by now, tellUser counts every former place as left and sends the
  // delete there too.
  return tellUser(organisation, 'delete', member, former);
}

/**
 * The feature is checked before anything is written, so an unknown one changes nothing. The check
 * also narrows the text to a valid key of member.feature.
 */
function setNotices(member: Member, body: unknown) {
  const feature = text(body, 'feature');
  if (feature !== 'alerts' && feature !== 'billing') throw invalid(`Unknown feature ${feature}`);
  // This is the member's own object, not a copy, so the writes in the loop are the update. Each
  // channel falls back on its present value.
  const channels = member.feature[feature];
  for (const channel of ['email', 'sms', 'app_notification'] as const)
    channels[channel] = flagOr(body, channel, channels[channel]);
}

export const routes: Route[] = [
  route('org', 'GET', 'orgs/:slug/users/self', ({ params, caller }) => selfOf(params.slug, caller.email).record),
  route('org', 'PATCH', 'orgs/:slug/users/self', ({ params, caller, body }) => {
    const { member } = selfOf(params.slug, caller.email);
    // Here and below the present value is the fallback, so a request may send only the fields that
    // it changes.
    member.first_name = textOr(body, 'first_name', member.first_name);
    member.last_name = textOr(body, 'last_name', member.last_name);
    member.system_units = textOr(body, 'system_units', member.system_units);
    tellUser(placeOf(params.slug).organisation, 'update', member);
    // Built again, because the record from the first selfOf call still holds the old names and
    // units.
    return selfOf(params.slug, caller.email).record;
  }),
  route('org', 'GET', 'orgs/:slug/users', ({ params, query }) => listUsers(params.slug, query), { right: 'view user' }),
  route(
    'org',
    'POST',
    'orgs/:slug/users/:id/block',
    ({ params }) =>
      edit(params.slug, params.id, member => {
        // Role and memberships stay, so unblocking restores everything. Meanwhile
        // organisationRecords leaves the organisation out of this user's list.
        member.blocked = true;
      }),
    { right: 'block user' },
  ),
  route(
    'org',
    'POST',
    'orgs/:slug/users/:id/unblock',
    ({ params }) =>
      edit(params.slug, params.id, member => {
        member.blocked = false;
      }),
    { right: 'unblock user' },
  ),
  route(
    'org',
    'POST',
    'orgs/:slug/users/:id/change_role',
    ({ params, body }) =>
      edit(params.slug, params.id, (member, { organisation }) => {
        const role = filledText(body, 'role_id');
        // Checked before the assignment, so that a member's role_id keeps pointing to a role of
        // the same organisation, where selfOf looks it up.
        if (!organisation.roles.some(({ role_id }) => role_id === role)) throw notFound('The role');
        member.role_id = role;
      }),
    { right: 'invite user' },
  ),
  route(
    'org',
    'POST',
    'orgs/:slug/users/:id/notification',
    ({ params, body }) => edit(params.slug, params.id, member => setNotices(member, body)),
    { right: 'view user' },
  ),
  route(
    'org',
    'DELETE',
    'orgs/:slug/users/:id',
    ({ params, query }) => remove(params.slug, params.id, query.get('slugs')?.split(',').filter(Boolean) ?? []),
    { right: 'remove user' },
  ),
];
