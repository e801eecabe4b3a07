// All rows have known heights, so the list can scroll to one that it hasn't drawn yet.
import type { OrgChoice, OrgSection } from './choice';

export const headerHeight = 52;
export const rowHeight = 48;

interface Layout {
  length: number;
  offset: number;
  index: number;
}

/** Each section counts as its header, its rows and an empty footer. */
export const layoutOf = (sections: readonly OrgSection[]): Layout[] => {
  const lengths = sections.flatMap(({ data }) => [headerHeight, ...data.map(() => rowHeight), 0]);
  let offset = 0;
  return lengths.map((length, index) => {
    const layout = { length, offset, index };
    offset += length;
    return layout;
  });
};

/**
 * Where to scroll for a choice: to its row, or to the header of its organisation when the row is the first one below
 * it.
 */
export const locationOf = (sections: readonly OrgSection[], { orgSlug, suborgSlug }: OrgChoice) => {
  const sectionIndex = sections.findIndex(({ slug }) => slug === orgSlug);
  if (sectionIndex < 0) return undefined;
  const row = sections[sectionIndex]?.data.findIndex(({ slug }) => slug === suborgSlug) ?? -1;
  return { sectionIndex, itemIndex: row > 0 ? row + 1 : 0 };
};
