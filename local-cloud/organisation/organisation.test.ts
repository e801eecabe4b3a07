/*
 * Drives the organisation service with requests to a local cloud and checks statuses, bodies and
 * the messages sent to open lists. Each test gets a cloud of its own, since tests block, invite
 * and remove the same sample people. Requests are made as a named account, with a given token or
 * with none. The cloud runs in the test's own process, which is why hasAccount can look straight
 * into its accounts.
 */
import { hasAccount } from '../identity/accounts';
import { startTestCloud, tokenFor } from '../testing/cloud';

let cloud: Awaited<ReturnType<typeof startTestCloud>>;
beforeEach(async () => {
  cloud = await startTestCloud();
});
afterEach(() => cloud.close());

/**
 * Looks the id up through the API as the administrator. The large page keeps the person from
 * falling on a later one, and an unknown address makes the test fail here.
 */
const userId = async (email: string) =>
  (
    await cloud.as('admin@acme.test')('GET', 'org/orgs/acme/users?page=1&page_size=1000&all_users=true')
  ).body.results.find(user => user.email === email)!.id;

// The table is built before a cloud is started, so tokenFor has to work without one.
test.each([
  ['no token', undefined],
  ['a foreign token', 'eyJhbGciOiJSUzI1NiJ9.e30.c2ln'],
  ['an expired token', tokenFor('admin@acme.test', -1)],
])('refuses %s', async (_, token) => {
  expect((await cloud.withToken(token, 'GET', 'org/orgs')).status).toBe(401);
});

// A refused right comes before the search for the person: "x" is no user, yet the answer is 401.
// An unknown organisation is answered like one the caller doesn't belong to, while a path of
// another service is a 404.
test.each([
  ['a member without the right', 'user@acme.test', 'POST', 'org/orgs/acme/users/x/block', 401],
  ['somebody from outside', 'someone@federated.test', 'GET', 'org/orgs/acme/users/self', 401],
  ["another service's path", 'admin@acme.test', 'GET', 'org/orgs/acme/devices', 404],
  ['an unknown organisation', 'admin@acme.test', 'GET', 'org/orgs/nowhere/users/self', 401],
])('refuses %s', async (_, email, method, path, status) => {
  expect((await cloud.as(email)(method, path)).status).toBe(status);
});

// The administrator starts with the flag on "acme", so the switch has to take it away there as
// well as set it on plant_2. Organisations and sub-organisations are put in one list to prove
// that.
test('the organisation switched to last carries the only flag', async () => {
  const admin = cloud.as('admin@acme.test');
  await admin('POST', 'org/orgs/plant_2/mark_last_switch_to', {});
  const { results } = (await admin('GET', 'org/orgs')).body;
  const entries = results.flatMap(organisation => [organisation, ...(organisation.suborgs as typeof results)]);
  expect(entries.filter(entry => entry.last_switched_to).map(({ slug }) => slug)).toEqual(['plant_2']);
});

test('a blocked user loses his rights and every open list shows it', async () => {
  // The listener has to be connected before the block, or it would miss the message.
  const { heard } = await cloud.listen('organisation', 'acme', 'installer@acme.test');
  await cloud.as('admin@acme.test')('POST', `org/orgs/acme/users/${String(await userId('user@acme.test'))}/block`, '');
  expect((await cloud.as('user@acme.test')('GET', 'device/orgs/acme/devices')).status).toBe(401);
  expect(await heard()).toEqual([
    expect.objectContaining({
      module: 'users-list',
      action: 'update',
      payload: { users: [expect.objectContaining({ email: 'user@acme.test', blocked: true })] },
    }),
  ]);
});

// The address is sent with a capital and the role left empty, so this also covers lower-casing and
// the fallback to "User".
test('an invited newcomer gets an account, accepts once and belongs to what he was asked to join', async () => {
  const admin = cloud.as('admin@acme.test');
  await admin('POST', 'org/orgs/acme/users/invite', {
    email: 'Fresh@acme.test',
    first_name: 'Fresh',
    last_name: 'Face',
    role_id: '',
    slugs: ['plant_1'],
  });
  const mails = (await cloud.anybody('GET', 'control/mails')).body as unknown as { to: string; links: string[] }[];
  // The newest mail to the address counts, so the search runs from the end.
  const link = new URL(mails.findLast(({ to }) => to === 'fresh@acme.test')!.links[0]!);
  const fresh = cloud.as('fresh@acme.test');

  expect(hasAccount('fresh@acme.test')).toBe(true);
  expect(
    (await cloud.anybody('GET', `org/orgs/user-invite?passcode=${link.searchParams.get('password')}`)).body,
  ).toEqual({ invite_accepted: false, user_active: true });
  // An open invitation gives no access yet, although the account exists and can sign in.
  expect((await fresh('GET', 'device/orgs/plant_1/devices')).status).toBe(401);
  // The link's role is the reader's to change; it must not count.
  const boss = link.searchParams.get('role') + 'x';
  // Asks for the whole organisation with an altered role. The next two requests show that neither
  // counted: the role is "User", and plant_2 stays closed because only plant_1 was in the
  // invitation.
  expect((await fresh('POST', 'org/orgs/acme/users/invite/accept', { slugs: ['acme'], role: boss })).status).toBe(200);
  expect((await fresh('GET', 'org/orgs/plant_1/users/self')).body.role).toMatchObject({ name: 'User' });
  expect((await fresh('GET', 'org/orgs/plant_2/users/self')).status).toBe(401);
  expect((await fresh('POST', 'org/orgs/acme/users/invite/accept', {})).body.err_code).toBe(
    'ORG-SERVICE__USER-INVITE-ALREADY-ACCEPTED',
  );
});

// The sample user starts with the main entry and both plants. Removing plant_1 leaves "_phantom",
// which stands for the organisation itself, and plant_2; without slugs the whole membership goes.
test('a removal from one plant keeps the rest, from the organisation ends it', async () => {
  const admin = cloud.as('admin@acme.test');
  const id = String(await userId('user@acme.test'));
  await admin('DELETE', `org/orgs/acme/users/${id}?slugs=plant_1`);
  const left = (await admin('GET', 'org/orgs/acme/users')).body.results.find(user => user.id === id)!;
  expect((left.suborgs as { slug: string }[]).map(({ slug }) => slug)).toEqual(['_phantom', 'plant_2']);
  await admin('DELETE', `org/orgs/acme/users/${id}`);
  expect((await admin('GET', 'org/orgs/acme/users')).body.results.some(user => user.id === id)).toBe(false);
});
