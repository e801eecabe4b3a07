// Which organisations and plants belong together. They share their sensors, which each of them opens under its own name.

interface Organisation {
  slug: string;
  suborgs?: readonly { slug: string }[];
}

let organisations: readonly Organisation[] = [];

export const noteOrganisations = (list: readonly Organisation[]): void => {
  organisations = list;
};

/**
 * All names of the same organisation, this one first, as statements take them: `json_each(?)`. Until the user's
 * organisations are known it stands alone, since nothing may follow a sensor to strangers.
 */
export const namesBeside = (slug: string): string => {
  const all = organisations.map(org => [org, ...(org.suborgs ?? [])].map(place => place.slug));
  return JSON.stringify([slug, ...(all.find(names => names.includes(slug)) ?? [])]);
};
