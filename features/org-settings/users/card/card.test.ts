import { InviteUserActions } from '../../invitations/actions';
import { UpdateAlertBillingActions } from '../../notices/actions';
import { flipChannel } from '../../notices/flipChannel';
import { noticeText } from '../../notices/noticeTexts';
import { orgFieldText, orgLabelsOf, orgTreeOf } from '../../pickers/orgChoices';
import { sampleUser } from '../../testing/sampleUser';
import { ChangeUserRoleActions, RemoveUserFromSubOrgActions } from '../actions';
import { planGroupChange } from './planGroupChange';
import { planMembershipChange } from './planMembershipChange';
import { planSettingsCommit } from './planSettingsCommit';

const user = sampleUser('1');
const { inviteUser } = InviteUserActions;
const { removeUserFromSubOrg } = RemoveUserFromSubOrgActions;
const invitee = (...orgSlugs: string[]) => ({
  firstName: 'User',
  lastName: '1',
  email: '1@acme.test',
  userRole: 'viewer',
  slug: 'acme',
  orgSlugs,
});

test.each([
  ['nothing', ['p1'], ['p1'], null],
  ['one more', ['p1'], ['p1', 'p2'], inviteUser({ invitee: invitee('p2'), isInvitedFromSuborg: false })],
  [
    'the whole organisation',
    ['p1'],
    ['acme', 'p1', 'p2', '_dummySubOrgSlug'],
    inviteUser({ invitee: invitee('acme'), isInvitedFromSuborg: false }),
  ],
  [
    'one less',
    ['p1', 'p2'],
    ['p1'],
    removeUserFromSubOrg({ slug: 'acme', id: '1', orgSlugs: ['p2'], isInvitedFromSuborg: false, isInviteUser: false }),
  ],
  [
    'one for another, keeping a third: removed first',
    ['p1', 'p2'],
    ['p2', 'p3'],
    removeUserFromSubOrg({
      slug: 'acme',
      id: '1',
      orgSlugs: ['p1'],
      isInvitedFromSuborg: false,
      isInviteUser: true,
      userInvitePayload: invitee('p3'),
    }),
  ],
  [
    'all for others: invited first, or the account would go',
    ['p1'],
    ['p2'],
    inviteUser({ invitee: invitee('p2'), isRemoveSubOrgs: true, id: '1', subOrgs: ['p1'], isInvitedFromSuborg: false }),
  ],
  ['the first membership', [], ['p2'], inviteUser({ invitee: invitee('p2'), isInvitedFromSuborg: false })],
  ['none left', ['p1'], [], 'delete'],
])('organisations of a user: %s', (_, before, after, expected) => {
  expect(
    planMembershipChange({ user, slug: 'acme', isInvitedFromSuborg: false, before, atFirst: before, after }),
  ).toEqual(expected);
});

test('a place that the sheet does not offer yet is kept', () => {
  const change = { user, slug: 'acme', isInvitedFromSuborg: false, before: ['new_plant', 'p1'], atFirst: ['p1'] };
  expect(planMembershipChange({ ...change, after: ['p1', 'p2'] })).toEqual(
    inviteUser({ invitee: invitee('p2'), isInvitedFromSuborg: false }),
  );
  expect(planMembershipChange({ ...change, after: [] })).toMatchObject({ payload: { orgSlugs: ['p1'] } });
});

test('what a colleague has changed while the sheet was open stays, and the last tick deletes nobody who is elsewhere', () => {
  const planOf = (now: string[], after: string[], before = ['p1']) =>
    planMembershipChange({ user, slug: 'acme', isInvitedFromSuborg: false, before, atFirst: before, after, now });
  expect(planOf(['p1', 'p2'], [])).toMatchObject({ payload: { orgSlugs: ['p1'], isInviteUser: false } });
  expect(planOf(['p1'], ['p1', 'p2'], ['p1', 'p2'])).toBeNull();
  expect(planOf(['p1'], ['p2'], ['p1', 'p2'])).toBe('delete');
});

test.each([
  ['an untouched sheet joins no parent', ['2', '3'], ['1', '2', '3'], ['1', '2', '3'], null],
  ['one group more', ['2'], ['2'], ['2', '3'], { associate: ['3'], dissociate: [] }],
  [
    'one less, and with it the parent that was ticked by itself',
    ['2', '3'],
    ['1', '2', '3'],
    ['3'],
    { associate: [], dissociate: ['2'] },
  ],
  [
    'one out of a group that he is in as a whole: he stays in the others',
    ['1'],
    ['1', '2', '3', '31'],
    ['3', '31'],
    { associate: ['3'], dissociate: ['1'] },
  ],
])('groups of a user: %s', (_, joined, atFirst, after, expected) => {
  // 1 holds 2 and 3, and 3 holds 31.
  const above = (id: string) => ({ 2: ['1'], 3: ['1'], 31: ['1', '3'] })[id] ?? [];
  expect(planGroupChange({ joined, atFirst, after, above })).toEqual(expected);
});

describe('what the closing sheet sends', () => {
  const told = sampleUser('1', { feature: { alerts: { email: true, sms: false } } });
  const edited = { ...told, role_id: 'admin', feature: { alerts: { email: true, sms: true } } };

  test('the edited preference whole', () => {
    const reqBody = { userId: '1', feature: 'alerts' as const, email: true, sms: true, app_notification: undefined };
    expect(planSettingsCommit('acme', 'Alert', edited, told)).toEqual(
      UpdateAlertBillingActions.updateAlertBilling({ slug: 'acme', reqBody }),
    );
  });

  test('also the first preference of a user who had none', () => {
    const newcomer = sampleUser('1');
    expect(planSettingsCommit('acme', 'Alert', flipChannel(newcomer, 'alerts', 'sms'), newcomer)).toMatchObject({
      payload: { reqBody: { email: false, sms: true, app_notification: false } },
    });
  });

  test('the role only from its own sheet', () => {
    expect(planSettingsCommit('acme', 'Role', edited, told)).toEqual(
      ChangeUserRoleActions.changeUserRole({ slug: 'acme', userId: '1', roleId: 'admin' }),
    );
    expect(planSettingsCommit('acme', 'Billing', edited, told)).toBeNull();
  });

  test('nothing after a change and back, and nothing without an organisation', () => {
    expect(planSettingsCommit('acme', 'Alert', { ...told }, told)).toBeNull();
    expect(planSettingsCommit(undefined, 'Role', edited, told)).toBeNull();
  });
});

test('notices read as the card says them', () => {
  expect(noticeText({ email: true, app_notification: true, sms: true })).toBe('App, Email, SMS');
  expect([noticeText({ email: false }), noticeText(null), noticeText()]).toEqual(['None', 'None', 'None']);
});

test('the organisation pickers name the organisation itself', () => {
  const labels = orgLabelsOf(
    [{ name: '_phantom', slug: '_phantom' }, { name: 'Plant 1', slug: 'p1' }, {}],
    'acme',
    'Acme',
  );
  expect(labels).toEqual([
    { label: 'Acme', value: 'acme' },
    { label: 'Plant 1', value: 'p1' },
    { label: '--', value: '--' },
  ]);
  expect(orgFieldText(['p1', 'acme'], labels, 'acme')).toBe('Acme');
  expect(orgFieldText([], labels, 'acme')).toBe('No Org Selected');
  const suborgs = [
    { name: 'b', slug: 'b' },
    { name: 'A', slug: 'a' },
  ];
  expect(orgTreeOf({ name: 'Acme', slug: 'acme', suborgs })[0]?.children?.map(({ id }) => id)).toEqual(['a', 'b']);
  expect(orgTreeOf({ name: 'Acme', slug: 'acme' })).toEqual([{ id: 'acme', name: 'Acme' }]);
});
