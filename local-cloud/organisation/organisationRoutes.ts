// Organisations: the caller's list, creation, details, features, the one used last.
import { portalLink } from '../core/address';
import { invalid } from '../core/errors';
import { filledText, text } from '../core/fields';
import { sendMail } from '../core/mails';
import { route, type Route } from '../core/route';
import {
  featuresOf,
  lastSwitched,
  makeMember,
  makeOrganisation,
  makeSubOrganisation,
  MAIN,
  organisations,
} from './data';
import { findPlace, placeOf } from './find';
import { organisationDetails, organisationRecords } from './views';

/**
 * Creating an organisation and creating a sub-organisation both take their slug from here. The
 * lookup is findPlace, the same one that answers the exists route, so a new name may not equal any
 * slug that already leads somewhere.
 */
function freeSlug(body: unknown): string {
  const slug = filledText(body, 'slug');
  // \w covers ASCII letters, digits and underscore only, and the anchors make it hold for the
  // whole text: pump_2 passes, pump-2 is refused.
  if (!/^\w+$/.test(slug)) throw invalid('Only letters, digits and underscore are allowed in a short name');
  if (findPlace(slug))
    throw invalid(`Organisation with the short name ${slug} already exists`, 'ORG-SERVICE__ORG-EXISTS');
  return slug;
}

export const routes: Route[] = [
  route('org', 'GET', 'orgs', ({ caller }) => ({ results: organisationRecords(caller.email) })),
  route('org', 'POST', 'orgs', ({ body, caller }) => {
    // Name and slug are checked while the arguments are evaluated, so a refused request ends
    // before anything is stored or mailed.
    const organisation = makeOrganisation(filledText(body, 'name'), freeSlug(body), [], text(body, 'country_code'));
    // The creator needs this role's id for the membership below, so the roles that
    // makeOrganisation sets up must include one named exactly Admin.
    const admin = organisation.roles.find(({ name }) => name === 'Admin')!;
    organisation.members.push(makeMember(caller.email, caller.email.split('@')[0]!, '', admin.role_id, [MAIN]));
    organisations().push(organisation);
    sendMail(caller.email, `${organisation.name} is ready`, [portalLink(organisation.slug)]);
    return organisationDetails(organisation);
  }),
  route('org', 'GET', 'orgs/:slug/exists', ({ params }) => ({ status: findPlace(params.slug) !== undefined }), {
    outsider: true,
  }),
  route('org', 'GET', 'orgs/:slug', ({ params }) => {
    // The slug may name an organisation or one of its sub-organisations. With MAIN as the
    // sub-organisation, the organisation itself was meant.
    const { organisation, suborg } = placeOf(params.slug);
    return suborg.slug === MAIN ? organisationDetails(organisation) : suborg;
  }),
  route(
    'org',
    'PUT',
    'orgs/:slug',
    ({ params, body }) => {
      const { organisation } = placeOf(params.slug);
      organisation.name = filledText(body, 'name');
      organisation.url = text(body, 'url');
      return organisationDetails(organisation);
    },
    { right: 'update organization' },
  ),
  route('org', 'GET', 'orgs/:slug/suborgs', ({ params }) => ({ results: placeOf(params.slug).organisation.suborgs })),
  route(
    'org',
    'POST',
    'orgs/:slug/suborgs',
    ({ params, body }) => {
      const { organisation } = placeOf(params.slug);
      // The name is read before the slug is checked, and either can throw, so the list below only
      // grows by complete entries.
      const suborg = makeSubOrganisation(organisation.slug, filledText(body, 'name'), freeSlug(body));
      organisation.suborgs.push(suborg);
      return suborg;
    },
    { right: 'create sub_org' },
  ),
  route('org', 'POST', 'orgs/:slug/mark_last_switch_to', ({ params, caller }) => {
    // The result is dropped. The call is here so that a slug which placeOf refuses is never
    // recorded.
    placeOf(params.slug);
    // One slug is kept per address, so each switch replaces the one before. organisationRecords
    // turns it into the last_switched_to flags.
    lastSwitched().set(caller.email, params.slug);
  }),
  route('org', 'GET', 'orgs/:slug/org_features', ({ params }) =>
    placeOf(params.slug).organisation.suborgs.map(({ uuid, slug }) => ({
      suborg_uuid: uuid,
      features: featuresOf(slug),
    })),
  ),
];
