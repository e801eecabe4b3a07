/**
 * Turns the role ids of a dashboard into readable names, joined by commas; an id without a
 * matching role is left out.
 */
interface Role {
  role_id: string;
  display_name: string;
}

/** Who may open a dashboard. */
export const getCommaSeparatedRoles = (
  roles: readonly Role[] | undefined,
  ids: readonly string[] | undefined,
): string => {
  // Dashes stand for a list that is known to be empty. If one list is undefined and the other has
  // entries, the result is an empty text.
  if (roles?.length === 0 || ids?.length === 0) return '----';
  return (ids ?? []).flatMap(id => roles?.find(({ role_id }) => role_id === id)?.display_name ?? []).join(', ');
};
