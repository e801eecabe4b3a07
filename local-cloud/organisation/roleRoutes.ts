// Roles and the actions that they grant.
import { invalid, notFound } from '../core/errors';
import { isRecord, list } from '../core/fields';
import { route, type Route } from '../core/route';
import type { Role } from './data';
import { placeOf } from './find';
import { permissionRecords } from './permissions';

/**
 * Looks only among the roles of the organisation that the slug leads to, so a role id from another
 * organisation is not found.
 */
function roleOf(slug: string, id: string): Role {
  const role = placeOf(slug).organisation.roles.find(({ role_id }) => role_id === id);
  if (!role) throw notFound(`Role ${id}`);
  return role;
}

/**
 * Leaves out the actions, which clients fetch through the role-actions route.
 */
const brief = ({ role_id, name, display_name }: Role) => ({ role_id, name, display_name });
/**
 * Walks the permission table rather than the role's set, so the grants come in table order however
 * the set was filled.
 */
const grants = ({ actions, role_id }: Role) =>
  permissionRecords.filter(({ name }) => actions.has(name)).map(({ uuid }) => ({ action_uuid: uuid, role_id }));

/** Editors send bare action ids or the grant records they were given. */
function actionNames(body: unknown): Set<string> {
  // In a record action_uuid goes before uuid, because the records made by grants carry the former
  // and those of the actions route the latter.
  const ids = list(body, 'actions').map(entry => (isRecord(entry) ? (entry.action_uuid ?? entry.uuid) : entry));
  const known = permissionRecords.filter(({ uuid }) => ids.includes(uuid));
  // Comparing with the distinct ids allows repeats: the same valid id twice gives 1 against 1 and
  // passes, while a valid and an unknown one give 1 against 2 and throw.
  if (known.length < new Set(ids).size) throw invalid('One of the actions does not exist');
  return new Set(known.map(({ name }) => name));
}

export const routes: Route[] = [
  route('org', 'GET', 'orgs/:slug/roles', ({ params }) => placeOf(params.slug).organisation.roles.map(brief)),
  route('org', 'GET', 'orgs/:slug/roles/:role', ({ params }) => brief(roleOf(params.slug, params.role))),
  route('org', 'GET', 'orgs/:slug/actions', () => permissionRecords),
  route('org', 'GET', 'orgs/:slug/role-actions/:role', ({ params }) => grants(roleOf(params.slug, params.role))),
  route(
    'org',
    'PUT',
    'orgs/:slug/role-actions/:role',
    ({ params, body }) => {
      const role = roleOf(params.slug, params.role);
      // The new set replaces the old one whole, so actions that are not sent are revoked.
      // actionNames throws before the assignment, which leaves the role as it was after a bad
      // request.
      role.actions = actionNames(body);
      return grants(role);
    },
    { right: 'update organization' },
  ),
];
