import type { OrganizationRecord, OrgEntry } from '@/features/organisation/public';

/** An organisation wins over a sub-organisation of the same slug; of several such parents the last one. */
export const findLinkedOrg = (orgs: readonly OrganizationRecord[], slug: string): OrgEntry | undefined =>
  orgs.find(org => org.slug === slug) ??
  orgs.flatMap(({ suborgs = [] }) => suborgs.find(subOrg => subOrg.slug === slug) ?? []).at(-1);
