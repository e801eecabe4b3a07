// Brings the service's organisations into the order that people expect and links each sub-organisation to its organisation.
import { deepCopy } from '@/core/utils/deep';
import type { OrganizationRecord, ParentOrg } from '../types';

interface Entry extends Partial<ParentOrg> {
  suborgs?: Entry[];
  parentOrg?: Partial<ParentOrg>;
}

// Made once: `localeCompare` makes its own for each of thousands of comparisons.
const names = new Intl.Collator();
const byName = (a: Entry, b: Entry) => names.compare(a.name ?? '', b.name ?? '');

const withLinkedSubOrgs = (entry: Entry): Entry => {
  if (!entry.suborgs) return entry;
  const { name, slug, country_code, org_type, org_uuid } = entry;
  const parentOrg = { name, slug, country_code, org_type, org_uuid };
  return { ...entry, suborgs: prepare(entry.suborgs).map(subOrg => ({ ...subOrg, parentOrg })) };
};

const prepare = (entries: readonly Entry[]): Entry[] => [...entries].sort(byName).map(withLinkedSubOrgs);

export const postProcessOrgsAndSuborgs = (results: readonly OrganizationRecord[]): OrganizationRecord[] =>
  prepare(deepCopy(results) as Entry[]) as OrganizationRecord[];
