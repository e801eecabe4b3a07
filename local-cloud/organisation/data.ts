// Organisations, their roles and who belongs to them.
import { randomFrom, uuidFor } from '../core/ids';
import { inWorld, worldSize } from '../core/world';
import { findAccount } from '../identity/accounts';
import { sampleRoles } from './permissions';

/** Stands for the organisation itself in lists of sub-organisations. */
export const MAIN = '_phantom';

export type SubOrganisation = { uuid: string; name: string; slug: string };
export type Role = { role_id: string; name: string; display_name: string; actions: Set<string> };
export type Channels = { email: boolean; sms: boolean; app_notification: boolean };

/**
 * One person has a separate member object in each organisation he belongs to, so role, block and
 * memberships hold for that organisation alone.
 */
export type Member = {
  id: string;
  email: string;
  first_name: string;
  last_name: string;
  role_id: string;
  blocked: boolean;
  system_units: string;
  /** By slug of the sub-organisation, or `MAIN` for the organisation itself. True once the invitation was accepted. */
  memberships: Map<string, boolean>;
  feature: { alerts: Channels; billing: Channels };
};

export type Organisation = {
  name: string;
  slug: string;
  org_uuid: string;
  country_code: string;
  org_type: string;
  url: string;
  /** The first is the organisation itself. */
  suborgs: SubOrganisation[];
  roles: Role[];
  members: Member[];
};

const optionalFeatures = ['genai_chatbot', 'machine_health_dashboard', 'leak_detection_dashboard'];

/** Features that a sub-organisation has switched off. */
const switchedOff: Record<string, string[]> = { plant_2: ['genai_chatbot', 'leak_detection_dashboard'] };

/**
 * The value is text, not a boolean: for plant_2 the chatbot and the leak dashboard say "false" and
 * machine health "true". A slug that isn't listed has all three on.
 */
export const featuresOf = (slug: string) =>
  optionalFeatures.map(name => ({ unique_name: name, feature_config: String(!switchedOff[slug]?.includes(name)) }));

/**
 * The order of sampleRoles is kept, and it matters: addCrowd and the sample invitations pick roles
 * by position. Each organisation gets its own sets of actions, so a change in one doesn't reach
 * another.
 */
function makeRoles(slug: string): Role[] {
  return Object.entries(sampleRoles).map(([name, actions]) => ({
    role_id: uuidFor(`${slug} ${name}`),
    name,
    display_name: name,
    actions: new Set(actions),
  }));
}

/**
 * The parent is part of the seed because one slug may stand in two organisations, as "calibration"
 * does.
 */
export function makeSubOrganisation(parent: string, name: string, slug: string): SubOrganisation {
  return { uuid: uuidFor(`${parent} ${slug}`), name, slug };
}

/**
 * A function and not a constant, so that members don't share one object and change each other's
 * settings.
 */
const allOn = (): Channels => ({ email: true, sms: false, app_notification: true });

/**
 * The slugs are entries in the organisation's own terms, with MAIN for the organisation itself.
 * The accepted flag goes to all of them alike.
 */
export function makeMember(
  email: string,
  firstName: string,
  lastName: string,
  roleId: string,
  slugs: string[],
  accepted = true,
): Member {
  return {
    id: uuidFor(`member ${email}`),
    email,
    first_name: firstName,
    last_name: lastName,
    role_id: roleId,
    blocked: false,
    system_units: 'metric',
    memberships: new Map(slugs.map(slug => [slug, accepted])),
    feature: { alerts: allOn(), billing: { email: false, sms: false, app_notification: false } },
  };
}

/**
 * The main entry is put before the given sub-organisations, which findPlace needs to resolve the
 * organisation's own slug. Members start empty and are added by the caller.
 */
export function makeOrganisation(
  name: string,
  slug: string,
  suborgs: [name: string, slug: string][] = [],
  countryCode = 'US',
): Organisation {
  return {
    name,
    slug,
    org_uuid: uuidFor(`organisation ${slug}`),
    country_code: countryCode,
    org_type: 'customer',
    url: '',
    suborgs: [[MAIN, MAIN] as const, ...suborgs].map(([subName, subSlug]) =>
      makeSubOrganisation(slug, subName, subSlug),
    ),
    roles: makeRoles(slug),
    members: [],
  };
}

/**
 * The first organisation counts as the one switched to last when a world begins.
 */
type Sample = [email: string, role: string, organisations: string[]];

/**
 * Each address here needs an account with the same e-mail, and each role must be a name in
 * sampleRoles: makeWorld takes both for granted and would fail without them.
 */
const samples: Sample[] = [
  ['super@staff.test', 'Super Admin', ['device_lab', 'acme', 'beta']],
  ['admin@acme.test', 'Admin', ['acme', 'beta']],
  ['installer@acme.test', 'Installer', ['acme']],
  ...['user', 'review', 'new', 'mfa', 'authenticator', 'unconfirmed', 'reset'].map((name): Sample => [
    `${name}@acme.test`,
    'User',
    ['acme'],
  ]),
  ['someone@federated.test', 'User', ['beta']],
];

const firstNames = [
  'Alma',
  'Bruno',
  'Clara',
  'Dario',
  'Elsa',
  'Felix',
  'Greta',
  'Hugo',
  'Iris',
  'Jonas',
  'Kira',
  'Leon',
  'Mona',
  'Nils',
  'Olga',
  'Pavel',
];
const lastNames = [
  'Albers',
  'Brandt',
  'Castro',
  'Dietz',
  'Ekman',
  'Fischer',
  'Garcia',
  'Holm',
  'Ito',
  'Jansen',
  'Keller',
  'Lund',
  'Moreau',
  'Novak',
  'Okafor',
];

/**
 * Spreads roles, places and acceptance by remainders of the index. Index 0 gets role 1 and the
 * whole organisation; index 3 gets role 3, the whole organisation and an invitation still open (3
 * % 7 is 3); index 4 gets role 2 and plant_1.
 */
function addCrowd(organisation: Organisation, count: number) {
  // The seed is fixed and not taken from the clock.
  const random = randomFrom(7);
  const pick = <T>(values: readonly T[]) => values[Math.floor(random() * values.length)]!;
  for (let index = 0; index < count; index += 1) {
    const [first, last] = [pick(firstNames), pick(lastNames)];
    const role = organisation.roles[index % 9 === 0 ? 1 : index % 4 === 0 ? 2 : 3]!;
    const slugs = index % 3 === 0 ? [MAIN] : [index % 3 === 1 ? 'plant_1' : 'plant_2'];
    // The running number in the address keeps it unique, since the same pair of names can be drawn
    // more than once.
    organisation.members.push(
      makeMember(
        `${first}.${last}.${index + 1}@acme.test`.toLowerCase(),
        first,
        last,
        role.role_id,
        slugs,
        index % 7 !== 3,
      ),
    );
  }
}

function makeWorld(): Organisation[] {
  const acme = makeOrganisation('Acme', 'acme', [
    ['Plant 1', 'plant_1'],
    ['Plant 2', 'plant_2'],
  ]);
  // One short name stands in two organisations: links to it must still find their way.
  const shared: [string, string][] = [['Calibration', 'calibration']];
  // The order counts: the sample invitations take the first entry as Acme and the second as Beta.
  const organisations = [
    acme,
    makeOrganisation('Beta', 'beta', shared, 'DE'),
    makeOrganisation('Device Lab', 'device_lab', shared),
  ];
  // A sample person joins each listed organisation with the role of that name there, and with all
  // its entries, the main one included, already accepted.
  for (const [email, role, slugs] of samples) {
    const { firstName, lastName } = findAccount(email)!;
    for (const organisation of organisations.filter(({ slug }) => slugs.includes(slug))) {
      const roleId = organisation.roles.find(({ name }) => name === role)!.role_id;
      organisation.members.push(
        makeMember(
          email,
          firstName,
          lastName,
          roleId,
          organisation.suborgs.map(({ slug }) => slug),
        ),
      );
    }
  }
  // Ten samples belong to Acme already, so it has 25 members here, or 996 in the large world. The
  // four sample invitations to Acme add four more, which makes 1000.
  addCrowd(acme, worldSize() === 'large' ? 986 : 15);
  return organisations;
}

export const organisations = inWorld(makeWorld);

/** The organisation or sub-organisation that each user switched to last. */
export const lastSwitched = inWorld(
  () =>
    new Map(samples.filter(([email]) => email !== 'super@staff.test').map(([email, , slugs]) => [email, slugs[0]!])),
);
