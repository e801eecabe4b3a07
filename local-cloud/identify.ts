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
  const accepted = [...(member?.memberships ?? [])].flatMap(([entry, isAccepted]) => (isAccepted ? [entry] : []));
  // Clients open an organisation by its own slug, also for those who belong to one plant of it.
  const belongs =
    place?.suborg.slug === MAIN
      ? accepted.length > 0
      : accepted.some(entry => entry === MAIN || entry === place?.suborg.slug);
  const role = place?.organisation.roles.find(({ role_id }) => role_id === member?.role_id);
  return role && belongs && !member?.blocked ? { email, role: role.name, actions: role.actions } : stranger;
}
