// The nested form of the asset list, for the tree pickers.
import type { AssetListNode } from '../types';
import type { DeviceGroupRecord } from '@/core/records/group';

type GroupField = Exclude<keyof DeviceGroupRecord, 'id' | 'name'>;

/** A group or a sensor with what lies below it, and the fields of its record that were asked for. */
export type AssetTreeNode<Field extends GroupField = never> = Pick<DeviceGroupRecord, Field> & {
  id: string;
  name: string;
  children: AssetTreeNode<Field>[];
};

interface TreeNodeOptions<Field> {
  includeEmptyGroups?: boolean;
  includeNodeKeys?: readonly Field[];
  /** Name the fields that are read as the type argument. */
  includeAllKeys?: boolean;
}

type Entry = AssetListNode | DeviceGroupRecord;

const isDevice = (entry: Entry) => 'is_group' in entry && !entry.is_group;

const nodeOf = (entry: Entry, id: string, { includeAllKeys, includeNodeKeys = [] }: TreeNodeOptions<string> = {}) => {
  if (includeAllKeys) return { ...entry, id, children: [] };
  // Written one by one: this runs for each of ten thousand sensors.
  const node: Record<string, unknown> = { id, name: entry.name, children: [] };
  for (const key of includeNodeKeys) node[key] = entry[key as keyof Entry];
  return node;
};

/**
 * Nests a flat list by its paths. Without options a group's id ends in ".", by which callers that
 * take groups and sensors together tell the two apart: group 5 and sensor 5 both exist.
 */
export const transformDeviceGroupToTreeNodes = <Field extends GroupField = never>(
  list: readonly Entry[],
  options?: TreeNodeOptions<Field>,
): AssetTreeNode<Field>[] => {
  type Node = AssetTreeNode<Field>;
  const groupsByPath = new Map<string, Node>();
  const nodes = list.map(entry => {
    const device = isDevice(entry);
    const id = device || options ? String(entry.id) : `${entry.id}.`;
    const node = nodeOf(entry, id, options) as unknown as Node;
    if (!device) groupsByPath.set(entry.fq_dg_path, node);
    return { node, device, path: entry.fq_dg_path ?? '' };
  });

  const top: Node[] = [];
  for (const { node, device, path } of nodes) {
    const parentPath = device ? path : path.slice(0, Math.max(path.lastIndexOf('.'), 0));
    // A user may see a group without seeing the one above it: such a group stands at the top.
    (groupsByPath.get(parentPath)?.children ?? top).push(node);
  }
  if (options?.includeEmptyGroups) return top;
  const devices = new Set(nodes.filter(({ device }) => device).map(({ node }) => node));
  return withoutEmptyGroups(top, devices);
};

const withoutEmptyGroups = <Node extends { children: Node[] }>(nodes: Node[], devices: ReadonlySet<Node>): Node[] =>
  nodes.filter(node => {
    node.children = withoutEmptyGroups(node.children, devices);
    return devices.has(node) || node.children.length > 0;
  });
