import type { OrganizationRecord, OrgEntry } from '../types';

const markedEntries = (org: OrganizationRecord): OrgEntry[] =>
  org.last_switched_to ? [org] : (org.suborgs ?? []).filter(subOrg => subOrg.last_switched_to);

/** A lone organisation needs no mark; of several marked entries the last one counts. */
export const entryToSelect = (orgList: readonly OrganizationRecord[]): OrgEntry | undefined =>
  orgList.length === 1 ? orgList[0] : orgList.flatMap(markedEntries).at(-1);
