import { getSlugAfterBaseURL } from '@/core/utils/urls';
import type { IncomingLink } from '../links/actions';

/** What an invitation's link says. */
export const invitationOf = ({ url, otherInfo }: IncomingLink) => ({
  slug: getSlugAfterBaseURL(url) ?? '',
  email: otherInfo.email ?? '',
  password: otherInfo.password,
  role: otherInfo.role,
  subOrgSlugs: otherInfo.slugs?.split(','),
});
