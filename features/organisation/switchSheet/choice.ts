// What the switch sheet lists and what is chosen on it.
import type { OrganizationRecord, SubOrgEntry } from '../types';

/** `suborgSlug` is there when a sub-organisation is chosen. */
export interface OrgChoice {
  orgSlug: string;
  suborgSlug?: string;
}

export interface SubOrgRow extends SubOrgEntry {
  parentOrgName: string;
  parentSlug: string;
}

export interface OrgSection {
  title: string;
  slug: string;
  data: readonly SubOrgRow[];
}

export interface SheetState {
  /** Nothing is chosen until the user has an organisation. */
  choice?: OrgChoice;
  text: string;
  /** The one organisation whose sub-organisations are shown. */
  expandedSlug?: string;
}

export const sectionsOf = (orgList: readonly OrganizationRecord[]): OrgSection[] =>
  orgList.map(({ name, slug, suborgs = [] }) => ({
    title: name,
    slug,
    data: suborgs.map(subOrg => ({ ...subOrg, parentOrgName: name, parentSlug: slug })),
  }));

export const chosenOrg = ({ title, slug }: OrgSection): SheetState => ({ choice: { orgSlug: slug }, text: title });

export const chosenSubOrg = ({ name, slug, parentOrgName, parentSlug }: SubOrgRow): SheetState => ({
  choice: { orgSlug: parentSlug, suborgSlug: slug },
  text: `${parentOrgName} → ${name}`,
  expandedSlug: parentSlug,
});

const nothingChosen = 'No org selected';

/** The sheet opens on the current place. */
export const stateOnOpening = (sections: readonly OrgSection[], currentSlug: string | undefined): SheetState => {
  if (!currentSlug) return { text: nothingChosen };
  for (const section of sections) {
    if (section.slug === currentSlug) return chosenOrg(section);
    const subOrg = section.data.find(({ slug }) => slug === currentSlug);
    if (subOrg) return chosenSubOrg(subOrg);
  }
  return { choice: { orgSlug: currentSlug }, text: nothingChosen };
};
