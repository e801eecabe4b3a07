// What the organisation service is asked about invitations. Each call names its service: else the client picks
// one by the words in the path, and slugs and passcodes may hold any word.
import { flag, recordOf, text } from '@/core/api/shape';
import { APIServices } from '@/core/api/services';
import { httpGet, httpPost } from '@/core/api/verbs';
import type { FederatedInvitation, Invitation } from './types';

interface PasscodeAnswer {
  invite_accepted?: boolean;
  user_active?: boolean;
}

export const passwordValidation = async (passcode: string) =>
  recordOf<PasscodeAnswer>(await httpGet('orgs/user-invite', { passcode }, undefined, APIServices.HOST), {
    invite_accepted: flag,
    user_active: flag,
  });

const invitePath = (slug: string, step: string) => `orgs/${encodeURIComponent(slug)}/users/invite/${step}`;

export const inviteAccept = async ({ slug, subOrgSlugs, role }: Invitation) => {
  const body = { slugs: subOrgSlugs, role };
  const answer = await httpPost(invitePath(slug, 'accept'), body, undefined, APIServices.HOST);
  return recordOf<{ message?: string }>(answer, { message: text });
};

export const acceptInviteInProgress = ({ slug, email, subOrgSlugs, role }: FederatedInvitation) =>
  httpPost(invitePath(slug, 'accept-in-progress'), { email, slugs: subOrgSlugs, role }, undefined, APIServices.HOST);

export const acceptFederatedInvite = () =>
  httpPost('orgs/users/federated/invite/accept', undefined, undefined, APIServices.HOST);
