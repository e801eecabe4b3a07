/*
 * Checks the form's rules with tables of inputs and expected messages, and the making of an
 * invitee with two examples. An `undefined` in a table stands for an accepted input.
 */
import { emailError, inviteeOf, roleError, userNameError } from './formRules';

// The length is taken after trimming: ' ab ' counts as 2 and is refused, while 64 letters just
// pass.
test.each([
  ['', 'Enter Username'],
  ['   ', 'Enter Username'],
  [' ab ', 'Length 3-64'],
  ['a'.repeat(64), undefined],
  ['a'.repeat(65), 'Length 3-64'],
])('user name %j', (text, expected) => expect(userNameError(text)).toBe(expected));

// A space at the end is refused here, although `inviteeOf` would trim it.
test.each([
  ['', 'Enter Email'],
  ['ann@acme.test ', 'Enter a valid email address'],
  ['ann@acme.test', undefined],
])('e-mail %j', (text, expected) => expect(emailError(text)).toBe(expected));

test.each([
  ['', 'Select role'],
  ['Viewer', undefined],
  // Chosen before a link led to an organisation that has no such role.
  ['Installer', 'Select role'],
])('role %j', (role, expected) => expect(roleError(role, [{ role_id: 'v', display_name: 'Viewer' }])).toBe(expected));

test('the first word is the given name; the organisation stands for all its parts', () => {
  const form = { name: ' Ann van Dam ', email: 'Ann@Acme.test', roleId: 'r', orgIds: ['p1', 'acme'], slug: 'acme' };
  expect(inviteeOf(form)).toEqual({
    firstName: 'Ann',
    lastName: 'van Dam',
    email: 'ann@acme.test',
    userRole: 'r',
    slug: 'acme',
    orgSlugs: ['acme'],
  });
  // A single word leaves the last name empty. Without the organisation's own slug among them, the
  // chosen IDs are kept in their order.
  expect(inviteeOf({ ...form, name: 'Ann', orgIds: ['p2', 'p1'] })).toMatchObject({
    firstName: 'Ann',
    lastName: '',
    orgSlugs: ['p2', 'p1'],
  });
});
