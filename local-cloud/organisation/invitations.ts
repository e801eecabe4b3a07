// Invitations: who was asked to join what, with the temporary password that the link carries.
import { randomBytes } from 'node:crypto';
import { portalLink } from '../core/address';
import { invalid } from '../core/errors';
import { sendMail } from '../core/mails';
import { inWorld } from '../core/world';
import { createAccount, hasAccount } from '../identity/accounts';
import { MAIN, makeMember, organisations, type Member, type Organisation } from './data';
import { memberByEmail, sameEmail } from './find';
import { isAccepted, tellUser } from './views';

/**
 * The slugs are those of addresses, so the organisation itself appears under its own slug; toEntry
 * turns that into MAIN before it meets a member's memberships.
 */
export type Invitee = { email: string; firstName: string; lastName: string; roleId: string; slugs: string[] };

export type Invitation = Invitee & {
  organisation: string;
  /** Only for people without an account: they set a password of their own with it. */
  passcode?: string;
  accepted: boolean;
  /** A federated user is on the way through his provider's sign-in. */
  inProgress: boolean;
};

export const alreadyAccepted = () =>
  invalid('The invitation has already been accepted', 'ORG-SERVICE__USER-INVITE-ALREADY-ACCEPTED');

/**
 * People of these domains sign in through a provider, so an invitation creates no account and
 * carries no passcode for them.
 */
export const federatedDomains: Record<string, string> = { 'federated.test': 'Sample-Sign-In' };
const domainOf = (email: string) => email.slice(email.lastIndexOf('@') + 1).toLowerCase();

/**
 * Six random bytes become eight base64url characters, so the password has 17 in all.
 */
const temporaryPassword = () => `Invite-${randomBytes(6).toString('base64url')}-1`;

/**
 * The password is added only if the invitation has one. The role in the link is for the reader;
 * accept goes by the invitation's own.
 */
function mailLink({ organisation, email, roleId, slugs, passcode }: Invitation) {
  const query = new URLSearchParams({
    email,
    role: roleId,
    slugs: slugs.join(','),
    ...(passcode ? { password: passcode } : {}),
  });
  sendMail(email, 'You are invited', [portalLink(`${organisation}/auth/invite-accepted?${query}`)]);
}

/** In an organisation's own terms "acme" is its main entry. */
const toEntry = (organisation: Organisation, slug: string) => (slug === organisation.slug ? MAIN : slug);

/**
 * Makes sure that the invitee is a member with an entry for each slug. Somebody already there
 * keeps his role, his name and the entries he has; a new entry is accepted at once if he is an
 * accepted member. A newcomer starts with all entries open.
 */
function addPending(organisation: Organisation, invitee: Invitee): Member {
  const entries = invitee.slugs.map(slug => toEntry(organisation, slug));
  const known = memberByEmail(organisation, invitee.email);
  if (known) {
    for (const entry of entries) if (!known.memberships.has(entry)) known.memberships.set(entry, isAccepted(known));
    return known;
  }
  const member = makeMember(invitee.email, invitee.firstName, invitee.lastName, invitee.roleId, entries, false);
  organisation.members.push(member);
  return member;
}

/**
 * Creates the invitation, an account if one is needed, and the mail. The passcode is also the
 * account's password, so the one in the link signs in, and the challenge then asks for a password
 * of one's own. The passcode argument is ignored for people who need no account.
 */
function open(organisation: Organisation, invitee: Invitee, passcode?: string): Invitation {
  const needsAccount = !hasAccount(invitee.email) && !(domainOf(invitee.email) in federatedDomains);
  const invitation: Invitation = { ...invitee, organisation: organisation.slug, accepted: false, inProgress: false };
  if (needsAccount) {
    invitation.passcode = passcode ?? temporaryPassword();
    createAccount({
      email: invitee.email,
      firstName: invitee.firstName,
      lastName: invitee.lastName,
      password: invitation.passcode,
      challenge: 'NEW_PASSWORD_REQUIRED',
      slug: organisation.slug,
    });
  }
  // Comes last, because the link has to contain the passcode set above.
  mailLink(invitation);
  return invitation;
}

type Sample = [email: string, name: string, prepare?: (member: Member, invitation: Invitation) => void];

const samples: Sample[] = [
  ['invited@acme.test', 'Ines'],
  [
    'accepted@acme.test',
    'Axel',
    (member, invitation) => {
      // Both sides have to agree: the entries of the member and the flag of the invitation.
      for (const slug of member.memberships.keys()) member.memberships.set(slug, true);
      invitation.accepted = true;
    },
  ],
  [
    'blocked@acme.test',
    'Bela',
    member => {
      member.blocked = true;
    },
  ],
  ['invited@federated.test', 'Fay'],
];

/**
 * Building this list also adds the members to the organisations and sends the mails. The samples
 * get fixed passcodes by position, "Invite-pass-1" for the first; the fourth has a federated
 * address, so open leaves its passcode out.
 */
export const invitations = inWorld<Invitation[]>(() => {
  const acme = organisations()[0]!;
  const roleId = acme.roles.find(({ name }) => name === 'User')!.role_id;
  const own = samples.map(([email, firstName, prepare], index) => {
    const invitee = { email, firstName, lastName: 'Invited', roleId, slugs: ['acme'] };
    // The member must exist before prepare runs, which changes member and invitation together.
    const member = addPending(acme, invitee);
    const invitation = open(acme, invitee, `Invite-pass-${index + 1}`);
    prepare?.(member, invitation);
    return invitation;
  });
  // Somebody who has an account already is asked to join a second organisation: a link without password.
  const beta = organisations()[1]!;
  const second = {
    email: 'user@acme.test',
    firstName: 'Uma',
    lastName: 'User',
    roleId: beta.roles[3]!.role_id,
    slugs: ['beta'],
  };
  addPending(beta, second);
  return [...own, open(beta, second)];
});

export function invite(organisation: Organisation, invitee: Invitee) {
  // Has to be read before addPending, after which the person is a member in any case.
  const isKnown = memberByEmail(organisation, invitee.email) !== undefined;
  const member = addPending(organisation, invitee);
  tellUser(organisation, isKnown ? 'update' : 'add', member);
  // An accepted member has got the new places already, so there is nothing to accept and no mail.
  // A member still pending gets a further invitation.
  if (isAccepted(member)) return;
  invitations().push(open(organisation, invitee));
}

export function resend(organisation: Organisation, email: string) {
  const pending = invitations().filter(
    entry => entry.organisation === organisation.slug && sameEmail(entry.email, email) && !entry.accepted,
  );
  if (pending.length === 0) throw alreadyAccepted();
  // The same link goes out again: passcode, role and slugs stay as they are.
  pending.forEach(mailLink);
}

/** Whoever was taken out of an organisation again can't come in by the old link. */
export function withdraw(organisation: Organisation, email: string, entries: string[]) {
  // Accepted invitations are included, not just open ones.
  const own = (invitation: Invitation) =>
    invitation.organisation === organisation.slug && sameEmail(invitation.email, email);
  for (const invitation of invitations().filter(own)) {
    // The entries use MAIN for the organisation, so slugs are translated first: from ["acme",
    // "plant_1"], withdrawing MAIN leaves ["plant_1"].
    invitation.slugs = invitation.slugs.filter(slug => !entries.includes(toEntry(organisation, slug)));
  }
  const open = invitations();
  // The list is changed in place, because other code gets this same array from invitations(). The
  // filter runs before splice empties it.
  open.splice(0, open.length, ...open.filter(({ slugs }) => slugs.length > 0));
}

/** The role is the invitation's own: what a link says about it is not believed. */
export function accept(organisation: Organisation, invitation: Invitation): { message?: string } {
  const member = memberByEmail(organisation, invitation.email);
  if (!member) throw invalid('The invitation was withdrawn');
  // Must be worked out before the role and the memberships change below. A newcomer isn't accepted
  // yet, so he gets no message about a changed role.
  const hadOtherRole = isAccepted(member) && member.role_id !== invitation.roleId;
  member.role_id = invitation.roleId;
  // Only the invited places are confirmed; other open entries of the member stay open.
  for (const slug of invitation.slugs) member.memberships.set(toEntry(organisation, slug), true);
  invitation.accepted = true;
  invitation.inProgress = false;
  tellUser(organisation, 'update', member);
  return hadOtherRole ? { message: 'ROLE-UPDATED' } : {};
}
