// Turns the organisation ids that records carry into names and slugs.

/** Slug and name of the list entry that stands for the organisation itself, outside its sub-organisations. */
export const dummyOrgSlug = '_phantom';

/** Id and name of the hidden child that organisation pickers put below the main organisation; no tree shows it. */
export const dummySubOrgSlug = '_dummySubOrgSlug';

interface OrgLike {
  name: string;
  slug: string;
  suborgs?: readonly { slug: string }[];
}

interface SubOrgLike {
  uuid: string;
  slug: string;
  name: string;
}

interface SubOrgListLike {
  status: string;
  subOrgList: readonly SubOrgLike[];
}

export const isSuborg = (subOrgs: readonly { slug: string }[] | null | undefined, slug?: string): boolean =>
  subOrgs?.some(entry => entry.slug === slug) ?? false;

export const getMainOrgNameFromOrgList = (orgList: readonly OrgLike[], slug: string): string => {
  const parent = orgList.find(org => org.slug === slug || isSuborg(org.suborgs, slug));
  if (!parent) {
    console.error(`No Parent Org found for slug = ${slug}`);
    return dummyOrgSlug;
  }
  console.info(`Parent org name = ${parent.name}`);
  return parent.name;
};

/** Null for a record of the organisation on screen: callers then show their own default. */
export const getOrgSubOrgNameFromUUID = (
  uuid: string | undefined,
  subOrgs: readonly SubOrgLike[] | undefined,
  currentSlug: string | undefined,
  fallbackName: string,
): string | null | undefined => {
  const entry = subOrgs?.find(subOrg => subOrg.uuid === uuid);
  if (entry && entry.slug === currentSlug) return null;
  return entry?.name === dummyOrgSlug ? fallbackName : entry?.name;
};

/** The id that the records of the selected organisation or sub-organisation carry. */
export const getOrgUUIDBySlug = (
  slug: string | undefined,
  { status, subOrgList }: SubOrgListLike,
  selectedOrg: { org_uuid?: string } | null | undefined,
): string | undefined => {
  if (!slug || status !== 'SUCCESS' || !selectedOrg) return undefined;
  const wanted = selectedOrg.org_uuid ? dummyOrgSlug : slug;
  return subOrgList.find(entry => entry.slug === wanted)?.uuid;
};

const warnUnknown = (uuid: string) => console.warn(`Requested Suborg UUID ${uuid} does not exist in SubOrg List!`);

export const getSubOrgNameFromUUID = (uuid: string, subOrgs: readonly SubOrgLike[] | undefined): string => {
  if (!subOrgs?.length) {
    console.warn('SubOrg Name required but Suborg list is empty!');
    return uuid;
  }
  const entry = subOrgs.find(subOrg => subOrg.uuid === uuid);
  if (!entry) warnUnknown(uuid);
  return entry?.name || uuid;
};

export const getSubOrgSlugFromUUID = (
  uuid: string,
  subOrgs: readonly SubOrgLike[] | undefined,
  parentSlug: string,
): string | undefined => {
  const entry = subOrgs?.find(subOrg => subOrg.uuid === uuid);
  if (!entry) warnUnknown(uuid);
  return entry?.slug === dummyOrgSlug ? parentSlug : entry?.slug;
};
