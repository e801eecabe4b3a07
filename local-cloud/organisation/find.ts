// Looks up organisations and members as the other services need them.
import { notFound } from '../core/errors';
import { MAIN, organisations, type Member, type Organisation, type SubOrganisation } from './data';

export type Place = { organisation: Organisation; suborg: SubOrganisation };

/** A path names an organisation or one of its sub-organisations; the main entry stands for the former. */
export function findPlace(slug: string): Place | undefined {
  for (const organisation of organisations()) {
    const suborg = organisation.suborgs.find(entry => entry.slug === (slug === organisation.slug ? MAIN : slug));
    if (suborg && slug !== MAIN) return { organisation, suborg };
  }
  return undefined;
}

export function placeOf(slug: string): Place {
  const place = findPlace(slug);
  if (!place) throw notFound(`Organisation ${slug}`);
  return place;
}

/** Everything belongs to the organisation, to a sub-organisation only its own part. */
export function isOwnedBy({ suborg }: Place) {
  return ({ suborg_uuid }: { suborg_uuid: string }) => suborg.slug === MAIN || suborg_uuid === suborg.uuid;
}

export const sameEmail = (a: string, b: string) => a.toLowerCase() === b.toLowerCase();
export const memberByEmail = (organisation: Organisation, email: string): Member | undefined =>
  organisation.members.find(member => sameEmail(member.email, email));

/** Who has this record on screen: the whole organisation and the sub-organisation that owns it. */
export function audience(organisation: Organisation, suborgUuid?: string): string[] {
  const suborgs = organisation.suborgs.filter(
    ({ slug, uuid }) => slug !== MAIN && (suborgUuid === undefined || uuid === suborgUuid),
  );
  return [organisation.slug, ...suborgs.map(({ slug }) => slug)];
}
