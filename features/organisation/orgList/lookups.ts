import type { OrganizationRecord, OrgEntry } from '../types';
import type { OrgListState } from './organisations';

/** The organisation of that slug, or the one that holds a sub-organisation of that slug. */
export const findOrgBySlug = (
  orgList: readonly OrganizationRecord[],
  slug: string | undefined,
): OrganizationRecord | null =>
  orgList.find(org => org.slug === slug || org.suborgs?.some(subOrg => subOrg.slug === slug)) ?? null;

interface LastAndCurrent {
  lastSelectedOrg?: OrgEntry;
  currentOrg?: OrgEntry;
}

/**
 * Finds the entry that the user last switched to and the one of this slug. Sub-organisations of an organisation that is
 * itself marked as the last choice aren't searched.
 */
export const getLastSelectedOrg = ({ orgList }: OrgListState, slug: string): LastAndCurrent => {
  const found: LastAndCurrent = {};
  for (const org of orgList) {
    if (org.slug === slug) found.currentOrg ??= org;
    if (org.last_switched_to) found.lastSelectedOrg = org;
    else findAmongSubOrgs(org, slug, found);
    if (found.currentOrg && found.lastSelectedOrg) break;
  }
  return found;
};

const findAmongSubOrgs = ({ suborgs = [] }: OrganizationRecord, slug: string, found: LastAndCurrent) => {
  for (const subOrg of suborgs) {
    if (subOrg.slug === slug) found.currentOrg ??= subOrg;
    if (subOrg.last_switched_to) found.lastSelectedOrg = subOrg;
    if (found.currentOrg && found.lastSelectedOrg) break;
  }
};
