// What the app asks before anybody is signed in.
import { invalid, Refusal } from '../core/errors';
import { route, type Route } from '../core/route';
import { everyPermission } from './permissions';
import { federatedDomains } from './invitations';

const open = { open: true };
/**
 * Domains that exist but have no provider: the lookup below answers them with an empty object.
 */
const passwordDomains = ['acme.test', 'staff.test', 'beta.test'];

/** Clients add the pool's own ids from their settings. */
const clientSettings = { authenticationFlowType: 'USER_SRP_AUTH', mandatorySignIn: false };

export const routes: Route[] = [
  route('org', 'GET', 'auth/config/:organisation', () => clientSettings, open),
  route(
    'org',
    'GET',
    'orgs/id_provider',
    ({ query }) => {
      // A missing parameter becomes an empty text, and case is ignored, so ACME.test is found as
      // acme.test.
      const domain = (query.get('domain') ?? '').toLowerCase();
      // A fixed name that gets a 500 each time, which makes a failing lookup available on demand.
      if (domain === 'failing.test') throw new Refusal(500, 'The provider of this domain cannot be read');
      // Checked before the password domains, so a domain in both lists would get its provider.
      if (domain in federatedDomains) return { provider: federatedDomains[domain] };
      if (passwordDomains.includes(domain)) return {};
      throw invalid('The domain does not exist', 'ORG-SERVICE__DOMAIN-DOES-NOT-EXIST');
    },
    open,
  ),
  route('org', 'POST', 'auth/rbac-permissions', () => ({ results: everyPermission }), { outsider: true }),
];
