// Turns a request's token and the organisation in its path into the caller and his rights.
import type { Caller } from './core/route';
import { verifyIdToken } from './identity/tokens';
import { MAIN } from './organisation/data';
import { findPlace, memberByEmail } from './organisation/find';

export function identify(token: string | undefined, slug: string | undefined): Caller | undefined {
  const email = verifyIdToken(token)?.email;
  if (email === undefined) return undefined;
  const stranger: Caller = { email, role: '', actions: new Set() };

  const place = slug === undefined ? undefined : findPlace(slug);
  const member = place && memberByEmail(place.organisation, email);
  const belongs = member?.memberships.get(place?.suborg.slug ?? '') === true || member?.memberships.get(MAIN) === true;
  const role = place?.organisation.roles.find(({ role_id }) => role_id === member?.role_id);
  return role && belongs && !member?.blocked ? { email, role: role.name, actions: role.actions } : stranger;
}
