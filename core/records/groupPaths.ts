// A group's path is the ids of its ancestors and its own, joined by "."; "" is the top of the tree.

/** The service is asked for this many levels of groups, and no deeper ones are drawn. */
export const deepestGroupLevel = 10;

/** What the device service calls the top in a query. */
export const rootInRequests = 'NULL';

export const segmentsOf = (path: string): string[] => (path === '' ? [] : path.split('.'));

/** A group's own id, or that of the group that holds a sensor; "" at the top. */
export const lastIdOf = (path: string): string => path.slice(path.lastIndexOf('.') + 1);

/** The breadcrumb form: "" for the top, then each group on the way down. */
export const getFQDGPathArrayFromCurrentFQDGPath = (path: string): string[] => ['', ...segmentsOf(path)];

/** The path as the device service wants it in a query, where the top has a name of its own. */
export const getFQDGPathFromFQDGPathArray = (pathArray: readonly string[]): string =>
  pathArray.slice(1).join('.') || rootInRequests;

/** Whether a path is the given group's or lies below it; everything lies below the top. */
export const isWithinPath = (path: string, groupPath: string): boolean =>
  groupPath === '' || path === groupPath || path.startsWith(`${groupPath}.`);

export const getGroupNameArrayFromFQDGPath = (
  nodes: readonly { name: string; group_id?: string }[],
  path: string,
): string[] => {
  const names = ['Assets'];
  if (nodes.length === 0 || path === rootInRequests) return names;
  for (const segment of segmentsOf(path)) {
    const group = nodes.find(node => node.group_id === segment);
    if (group) names.push(group.name);
  }
  return names;
};
