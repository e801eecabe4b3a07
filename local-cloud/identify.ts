// Turns a request's token and the organisation in its path into the caller and his rights.
import type { Caller } from './core/route';
import { verifyIdToken } from './identity/tokens';
import { findPlace, memberByEmail } from './organisation/find';

const noRights: ReadonlySet<string> = new Set();

export function identify(token: string | undefined, slug: string | undefined): Caller | undefined {
  const claims = token === undefined ? undefined : verifyIdToken(token);
  if (!claims) return undefined;
  const { email } = claims;
  const organisation = slug === undefined ? undefined : findPlace(slug)?.organisation;
  const member = organisation && memberByEmail(organisation, email);
  const role = organisation?.roles.find(({ role_id }) => role_id === member?.role_id);
  return { email, role: role?.name ?? '', actions: member?.blocked ? noRights : (role?.actions ?? noRights) };
}
