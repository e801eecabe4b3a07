/*
 * Checks the rules of nextStep as a table. Each row changes a few fields of one signed-out
 * standing and names the step expected for the result. Because the rules are tried in order,
 * several rows exist to show which one wins.
 */
import { nextStep, type InvitationStanding } from './nextStep';
import { ACCEPT_INVITE_STATUS } from './types';

const { PASSWORD_VALIDATING, PASSWORD_VALIDATED, ALREADY_ACCEPTED, SUCCESS } = ACCEPT_INVITE_STATUS;

/**
 * Unchanged, this gives 'checkPassword': signed out, a password at hand and nothing checked yet.
 */
const signedOut: InvitationStanding = {
  providerType: 'normal',
  isProceedPressed: false,
  loginStatus: 'NOT_LOGGED_IN',
  acceptInviteStatus: ACCEPT_INVITE_STATUS.INIT,
  email: 'ada@acme.test',
  password: 'Invite-pass-1',
  hasSetPassword: false,
};
/**
 * The explicit undefined matters: spread over signedOut, it removes the link's password.
 */
const signedIn = { loginStatus: 'LOGGED_IN', password: undefined } as const;
const federated = { providerType: 'federated', isProceedPressed: true } as const;

// With password undefined the email remains, hence 'signInFirst'. The two rows with
// PASSWORD_VALIDATED and LOGGED_IN differ in hasSetPassword alone: true gives 'wait', because the
// saga accepts after setting a password.
test.each<[string, Partial<InvitationStanding>, string]>([
  ['the password of the link is checked first', {}, 'checkPassword'],
  ['nothing happens while it is checked', { acceptInviteStatus: PASSWORD_VALIDATING }, 'wait'],
  ['a checked password signs in', { acceptInviteStatus: PASSWORD_VALIDATED }, 'signIn'],
  ['a user with an account signs in by himself', { password: undefined }, 'signInFirst'],
  ['who has accepted before is sent to the sign-in', { acceptInviteStatus: ALREADY_ACCEPTED }, 'leave'],
  ['a signed-in user accepts', signedIn, 'accept'],
  ['and only once', { ...signedIn, acceptInviteStatus: SUCCESS }, 'wait'],
  [
    'so does one whom the password of the link has signed in',
    { ...signedIn, acceptInviteStatus: PASSWORD_VALIDATED },
    'accept',
  ],
  [
    'a new password accepts by itself',
    { ...signedIn, acceptInviteStatus: PASSWORD_VALIDATED, hasSetPassword: true },
    'wait',
  ],
  [
    'a new password is awaited',
    { loginStatus: 'RESET_PASSWORD_REQUIRED', acceptInviteStatus: PASSWORD_VALIDATED },
    'wait',
  ],
  ['the provider opens on a press', { ...federated, isProceedPressed: false }, 'wait'],
  ['the pressed one goes there', federated, 'goToProvider'],
  ['and stays there', { ...federated, acceptInviteStatus: SUCCESS }, 'wait'],
])('%s', (_, change, step) => expect(nextStep({ ...signedOut, ...change })).toBe(step));
