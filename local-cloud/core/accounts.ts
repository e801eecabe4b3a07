// Who can sign in. The user pool reads and changes these; an invitation adds one.
import { inWorld } from './world';

/** What stands between the right password and a session. */
export type AccountState = 'ready' | 'unconfirmed' | 'reset-required' | 'new-password' | 'sms-code' | 'authenticator-code' | 'federated';

export type Account = {
  /** In lower case; the key. */
  email: string;
  firstName: string;
  lastName: string;
  password: string;
  state: AccountState;
  /** What a sign-up says of the organisation, under the pool's attribute names. */
  attributes?: Record<string, string>;
};

export const samplePassword = 'Sample-pass-1';

const samples: [email: string, firstName: string, lastName: string, state?: AccountState][] = [
  ['super@staff.test', 'Sam', 'Super'],
  ['admin@acme.test', 'Ada', 'Admin'],
  ['installer@acme.test', 'Ivo', 'Installer'],
  ['user@acme.test', 'Uma', 'User'],
  ['nobody@acme.test', 'Noel', 'Nobody'],
  ['review@acme.test', 'Rita', 'Review'],
  ['new@acme.test', 'Nell', 'New', 'new-password'],
  ['mfa@acme.test', 'Milo', 'Factor', 'authenticator-code'],
  ['unconfirmed@acme.test', 'Una', 'Confirmed', 'unconfirmed'],
  ['reset@acme.test', 'Remy', 'Reset', 'reset-required'],
  ['someone@federated.test', 'Finn', 'Federated', 'federated'],
];

export const accounts = inWorld(
  () => new Map(samples.map(([email, firstName, lastName, state = 'ready']): [string, Account] => [email, { email, firstName, lastName, password: samplePassword, state }])),
);

export function addAccount(account: Account) {
  const email = account.email.toLowerCase();
  accounts().set(email, { ...account, email });
}
