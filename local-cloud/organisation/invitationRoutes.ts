// Sending and accepting invitations.
import { invalid, notFound } from '../core/errors';
import { filledText, text, texts } from '../core/fields';
import { route, type Route } from '../core/route';
import { organisations } from './data';
import { memberByEmail, placeOf, sameEmail } from './find';
import { accept, alreadyAccepted, invitations, invite, resend } from './invitations';

/**
 * Finds the open invitation of an address, whichever place of the organisation the slug names. An
 * open one is preferred to an accepted one, so a person invited again can still accept; the two
 * errors tell "not invited" from "nothing left to accept".
 */
function invitationFor(slug: string, email: string) {
  const { organisation } = placeOf(slug);
  const own = invitations().filter(entry => entry.organisation === organisation.slug && sameEmail(entry.email, email));
  if (own.length === 0) throw invalid(`${email} is not invited`, 'ORG-SERVICE__USER-NOT-INVITED');
  const pending = own.find(({ accepted }) => !accepted);
  if (!pending) throw alreadyAccepted();
  return { organisation, invitation: pending };
}

/**
 * Shared by the two routes that accept for the caller's own address.
 */
const signedIn = { outsider: true };

export const routes: Route[] = [
  route(
    'org',
    'POST',
    'orgs/:slug/users/invite',
    ({ params, body }) => {
      const { organisation } = placeOf(params.slug);
      // An empty role_id falls back to the role "User".
      const roleId = text(body, 'role_id') || organisation.roles.find(({ name }) => name === 'User')!.role_id;
      if (!organisation.roles.some(({ role_id }) => role_id === roleId)) throw notFound('The role');
      const slugs = texts(body, 'slugs');
      if (slugs.length === 0) throw invalid('slugs must not be empty');
      // An unknown slug already throws in placeOf. The organisation's own slug passes, as it leads
      // to the same object.
      if (slugs.some(slug => placeOf(slug).organisation !== organisation))
        throw invalid('An organisation outside this one was named');
      invite(organisation, {
        email: filledText(body, 'email').toLowerCase(),
        firstName: text(body, 'first_name'),
        lastName: text(body, 'last_name'),
        roleId,
        slugs,
      });
    },
    { right: 'invite user' },
  ),
  route(
    'org',
    'POST',
    'orgs/:slug/users/invite/resend',
    ({ params, body }) => resend(placeOf(params.slug).organisation, filledText(body, 'email')),
    { right: 'invite user' },
  ),

  route(
    'org',
    'GET',
    'orgs/user-invite',
    ({ query }) => {
      // Only invitations that created an account have a passcode; the others can't be found this
      // way.
      const invitation = invitations().find(
        ({ passcode }) => passcode !== undefined && passcode === query.get('passcode'),
      );
      if (!invitation) throw notFound('The invitation');
      const organisation = organisations().find(({ slug }) => slug === invitation.organisation)!;
      // A member who is gone gives undefined here, which counts as not active, just like a blocked
      // one.
      return {
        invite_accepted: invitation.accepted,
        user_active: memberByEmail(organisation, invitation.email)?.blocked === false,
      };
    },
    { open: true },
  ),
  route(
    'org',
    'POST',
    'orgs/:slug/users/invite/accept',
    ({ params, caller }) => {
      // Address and invitation come from the caller and the slug alone. The body isn't read, so a
      // role or slugs sent along have no effect.
      const { organisation, invitation } = invitationFor(params.slug, caller.email);
      return accept(organisation, invitation);
    },
    signedIn,
  ),
  route(
    'org',
    'POST',
    'orgs/:slug/users/invite/accept-in-progress',
    ({ params, body }) => {
      // Only sets the mark; nothing is accepted until the federated route below is called by the
      // signed-in person.
      invitationFor(params.slug, filledText(body, 'email')).invitation.inProgress = true;
    },
    { open: true },
  ),
  route(
    'org',
    'POST',
    'orgs/users/federated/invite/accept',
    ({ caller }) => {
      // Gathers marked invitations across all organisations. Accepting clears the mark, so a
      // second call finds none and is refused.
      const waiting = invitations().filter(({ email, inProgress }) => inProgress && sameEmail(email, caller.email));
      if (waiting.length === 0) throw invalid('No invitation is in progress', 'ORG-SERVICE__USER-NOT-INVITED');
      for (const invitation of waiting) accept(placeOf(invitation.organisation).organisation, invitation);
    },
    signedIn,
  ),
];
