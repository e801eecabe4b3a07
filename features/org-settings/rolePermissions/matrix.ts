// What a role may do, as rows of resources and columns of action types.
import {
  columns,
  type Column,
  type ColumnCounter,
  type OrgActionRecord,
  type PermissionEntry,
  type PermissionMatrix,
  type RoleActionGrant,
} from './types';

type Groups = PermissionMatrix['groupsResourceType'];
type Counters = Record<Column, ColumnCounter>;

export const ungranted = (actions: readonly OrgActionRecord[]): PermissionEntry[] =>
  actions.map(({ name, uuid, display_name, action_type, resource_type }) => ({
    allow: false,
    name,
    uuid,
    display_name,
    action_type,
    resource_type,
  }));

/** Entries without a resource are not counted in the columns. */
const namedEntries = (groups: Groups): PermissionEntry[] =>
  Object.entries(groups).flatMap(([resource, entries]) => (resource ? entries : []));

export const countColumns = (groups: Groups): Counters => {
  const entries = namedEntries(groups);
  const counted = columns.map(column => {
    const ofColumn = entries.filter(({ action_type }) => action_type === column);
    return [column, { total: ofColumn.length, selected: ofColumn.filter(({ allow }) => allow).length }];
  });
  return Object.fromEntries(counted) as Counters;
};

export const matrixOf = (entries: readonly PermissionEntry[], grants: readonly RoleActionGrant[]): PermissionMatrix => {
  const granted = new Set(grants.map(({ action_uuid }) => action_uuid));
  const groupsResourceType: Groups = {};
  for (const entry of entries) {
    const row = (groupsResourceType[entry.resource_type] ??= []);
    row.push({ ...entry, allow: entry.allow || granted.has(entry.uuid) });
  }
  return { edit: false, groupsResourceType };
};

/** Allows or forbids every entry that `isMeant` accepts. All others stay the same objects. */
export const withSwitched = (
  groups: Groups,
  allow: boolean,
  isMeant: (entry: PermissionEntry, resource: string) => boolean,
): Groups =>
  Object.fromEntries(
    Object.entries(groups).map(([resource, entries]) => [
      resource,
      entries.map(entry => (isMeant(entry, resource) ? { ...entry, allow } : entry)),
    ]),
  );
