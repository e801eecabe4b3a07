// Which organisations and plants belong together. They share their sensors, which each of them opens under its own name.

interface Organisation {
  slug: string;
  org_uuid?: string;
  suborgs?: readonly { slug: string }[];
}

let organisations: readonly Organisation[] = [];

export const noteOrganisations = (list: readonly Organisation[]): void => {
  organisations = list;
};

const findOrganisation = (slug: string) =>
  organisations.find(org => org.slug === slug || org.suborgs?.some(place => place.slug === slug));

/** Empty until the user's organisations are known. */
export const organisationUuidOf = (slug: string): string => findOrganisation(slug)?.org_uuid ?? '';

/**
 * All names of the same organisation, this one first, as statements take them: `json_each(?)`. Until the user's
 * organisations are known it stands alone, since nothing may follow a sensor to strangers.
 */
export const namesBeside = (slug: string): string => {
  const org = findOrganisation(slug);
  return JSON.stringify([slug, ...(org ? [org, ...(org.suborgs ?? [])] : []).map(place => place.slug)]);
};
