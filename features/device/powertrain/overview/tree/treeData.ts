// The groups that lead to powertrains.
import type { AlertLevel } from '@/core/records/device';
import type { DeviceGroupRecord } from '@/core/records/group';

type GroupFields = Omit<DeviceGroupRecord, 'id' | 'name'>;

export interface PowertrainTreeNode extends GroupFields {
  id: string;
  name: string;
  /** Absent where nothing lies below. */
  children?: readonly PowertrainTreeNode[];
  /** Absent for what belongs to the organisation on screen. */
  suborg_name?: string | null;
}

export const hasDevices = ({ device_ids }: Pick<GroupFields, 'device_ids'>): boolean =>
  device_ids?.some(id => id !== null) ?? false;

export type OwnerNameOf = (suborgUUID?: string) => string | null | undefined;

const isShownBelow = (node: PowertrainTreeNode) => !node.is_asset && !node.ext_datasource?.length && hasDevices(node);

/** Changes the fresh nodes in place: copying a thousand of them is what would cost most of all this. */
const decorate = (node: PowertrainTreeNode, ownerNameOf: OwnerNameOf) => {
  // Leaves out the parts of a powertrain, so that the powertrain itself is the end of its branch.
  const children = node.children?.filter(isShownBelow) ?? [];
  for (const child of children) decorate(child, ownerNameOf);
  node.children = children.length > 0 ? children : undefined;
  node.suborg_name = ownerNameOf(node.suborg_uuid);
};

export const processTransformedDeviceTreeData = (
  groups: readonly PowertrainTreeNode[],
  ownerNameOf: OwnerNameOf,
): PowertrainTreeNode[] => {
  const shown = groups.filter(node => !node.is_asset && hasDevices(node));
  for (const node of shown) decorate(node, ownerNameOf);
  return shown;
};

/**
 * Keeps the groups of this alert level and everything above them. If a group of this level contains others of it, only
 * those are kept below it.
 */
export const filterNodesByAlertLevel = (
  nodes: readonly PowertrainTreeNode[],
  level: AlertLevel,
): PowertrainTreeNode[] => {
  const kept: PowertrainTreeNode[] = [];
  for (const node of nodes) {
    const children = node.children ? filterNodesByAlertLevel(node.children, level) : [];
    if (children.length > 0) kept.push({ ...node, children });
    else if (node.alert_level === level) kept.push(node);
  }
  return kept;
};

export const countPowertrains = (nodes: readonly PowertrainTreeNode[]): number =>
  nodes.reduce((sum, node) => sum + (node.is_powertrain ? 1 : 0) + countPowertrains(node.children ?? []), 0);

export const findNode = (nodes: readonly PowertrainTreeNode[], id: string): PowertrainTreeNode | undefined => {
  for (const node of nodes) {
    const found = node.id === id ? node : findNode(node.children ?? [], id);
    if (found) return found;
  }
  return undefined;
};

export const findFirstPowertrain = (nodes: readonly PowertrainTreeNode[]): PowertrainTreeNode | null => {
  for (const node of nodes) {
    const found = node.is_powertrain ? node : findFirstPowertrain(node.children ?? []);
    if (found) return found;
  }
  return null;
};

/** The names from the top of the tree down to the node, its own last; none for a node that isn't there. */
export const getParentGroupNames = (nodes: readonly PowertrainTreeNode[], id: string): string[] => {
  for (const node of nodes) {
    if (node.id === id) return [node.name];
    const below = getParentGroupNames(node.children ?? [], id);
    if (below.length > 0) return [node.name, ...below];
  }
  return [];
};
