// The organisation and its sub-organisations, as the pickers offer and name them.
import { dummyOrgSlug } from '@/core/utils/orgs';
import type { OrgDetailsRecord } from '../orgDetails/actions';

export interface OrgNode {
  id: string;
  name: string;
  children?: OrgNode[];
}

interface OrgLabel {
  label: string;
  value: string;
}

const byName = new Intl.Collator();

export const orgTreeOf = ({ name, slug, suborgs }: OrgDetailsRecord): OrgNode[] => {
  const children = suborgs
    ?.map(subOrg => ({ id: subOrg.slug, name: subOrg.name }))
    .sort((a, b) => byName.compare(a.name, b.name));
  return [{ id: slug ?? '', name: name ?? '', ...(children && { children }) }];
};

/** The entry that stands for the organisation itself takes its name and slug, once they are known. */
export const orgLabelsOf = (
  subOrgs: readonly { name?: string; slug?: string }[],
  currentSlug: string,
  currentName: string | undefined,
): OrgLabel[] =>
  subOrgs.map(({ name, slug }) =>
    name === dummyOrgSlug && currentName
      ? { label: currentName, value: currentSlug }
      : { label: name || '--', value: slug || '--' },
  );

export const orgFieldText = (ids: readonly string[], labels: readonly OrgLabel[], currentSlug: string): string => {
  const labelOf = (id: string) => labels.find(({ value }) => value === id)?.label ?? '';
  const text = ids.includes(currentSlug) ? labelOf(currentSlug) : ids.map(labelOf).join(', ');
  return text || 'No Org Selected';
};
