// Organisations and users as the organisation service sends them.
import { uuidFor } from '../core/ids';
import { broadcast } from '../core/channels';
import { lastSwitched, MAIN, organisations, type Member, type Organisation } from './data';
import { memberByEmail } from './find';

/**
 * The values of memberships say whether each place was accepted. One accepted place is enough, and
 * a member without any counts as not accepted.
 */
export const isAccepted = (member: Member) => [...member.memberships.values()].some(Boolean);

export function userRecord(organisation: Organisation, member: Member) {
  // memberships is a Map, which JSON would write as an empty object. It is taken out here and sent
  // as the suborgs list instead.
  const { memberships, ...fields } = member;
  return {
    ...fields,
    name: `${member.first_name} ${member.last_name}`.trim(),
    cognito_uuid: uuidFor(member.email.toLowerCase()),
    status: { invite_accepted: isAccepted(member) },
    suborgs: organisation.suborgs
      .filter(({ slug }) => memberships.has(slug))
      .map(({ uuid, slug }) => ({ uuid, slug, invite_accepted: memberships.get(slug)! })),
  };
}

export function organisationRecords(email: string) {
  // Undefined for somebody who never switched, in which case no entry below is flagged.
  const flagged = lastSwitched().get(email);
  // Organisations where the caller is unknown, blocked or has accepted nothing drop out. The
  // member travels along because the sub-organisations are filtered by it.
  const mine = organisations().flatMap(organisation => {
    const member = memberByEmail(organisation, email);
    return member && !member.blocked && isAccepted(member) ? [{ ...organisation, member }] : [];
  });
  // An entry for MAIN decides for all sub-organisations: with MAIN accepted, north is open even
  // without its own entry. Only when there is no MAIN entry does the one for north count. MAIN
  // itself is never listed.
  const isOpenTo = (member: Member, slug: string) =>
    slug !== MAIN && (member.memberships.get(MAIN) ?? member.memberships.get(slug) ?? false);
  // index is the position in the caller's own filtered list, not among all organisations.
  return mine.map(({ name, slug, org_uuid, country_code, org_type, suborgs, member }, index) => ({
    name,
    slug,
    org_uuid,
    country_code,
    org_type,
    index,
    last_switched_to: slug === flagged,
    is_invited: true,
    invite_accepted: true,
    invalid: false,
    suborgs: suborgs
      .filter(entry => isOpenTo(member, entry.slug))
      .map(entry => ({ name: entry.name, slug: entry.slug, last_switched_to: entry.slug === flagged })),
  }));
}

/**
 * Picks its fields one by one, so members and roles are never sent along. MAIN is left out of the
 * sub-organisations.
 */
export const organisationDetails = ({ name, slug, url, country_code, org_uuid, suborgs }: Organisation) => ({
  name,
  slug,
  url,
  country_code,
  org_uuid,
  suborgs: suborgs.filter(entry => entry.slug !== MAIN).map(entry => ({ name: entry.name, slug: entry.slug })),
});

/** Tells the organisation's clients, and those of sub-organisations that the user joins or leaves. */
export function tellUser(
  organisation: Organisation,
  action: 'add' | 'update' | 'delete',
  member: Member,
  former: Iterable<string> = [],
) {
  // Built once for all three broadcasts, so callers must change the member first.
  const users = [userRecord(organisation, member)];
  broadcast(organisation.slug, { module: 'users-list', action, payload: { users } });
  // With former places north and south and only south remaining, this is north. Its clients get a
  // delete whatever the action is, while those of south get the action itself.
  const left = [...former].filter(slug => !member.memberships.has(slug));
  broadcast(left, { module: 'users-list', action: 'delete', payload: { users } });
  broadcast([...member.memberships.keys()], { module: 'users-list', action, payload: { users } });
}
