// The groups that lead to powertrains, with what the rows of the tree tell about their sensors.
import type { AlertLevel, DeviceRecord } from '@/core/records/device';
import type { DeviceGroupRecord } from '@/core/records/group';

type GroupFields = Omit<DeviceGroupRecord, 'id' | 'name'>;

export interface GroupTreeNode extends GroupFields {
  id: string;
  name: string;
  children?: readonly GroupTreeNode[];
}

interface SensorCounts {
  total_device_count: number;
  total_provisioned_count: number;
  total_deprovisioned_count: number;
  total_never_provisioned_count: number;
  total_prov_failed_count: number;
}

export interface PowertrainTreeNode extends GroupFields, SensorCounts {
  id: string;
  name: string;
  /** Absent where nothing lies below. */
  children?: readonly PowertrainTreeNode[];
  /** When each provisioned sensor was last heard of, in seconds. */
  last_connected_ts_ascending: readonly number[];
  /** Absent for what belongs to the organisation on screen. */
  suborg_name?: string | null;
}

export type DeviceProvisioningIndex = ReadonlyMap<
  number,
  Pick<DeviceRecord, 'provisioning_status' | 'last_connected_ts'>
>;

export const indexProvisioning = (devices: readonly DeviceRecord[]): DeviceProvisioningIndex =>
  new Map(devices.map(device => [Number(device.id), device]));

const countOfStatus: Partial<Record<string, keyof SensorCounts>> = {
  PROVISIONED: 'total_provisioned_count',
  'DE-PROVISIONED': 'total_deprovisioned_count',
  'NEVER-PROVISIONED': 'total_never_provisioned_count',
  'PROV-FAILED': 'total_prov_failed_count',
};

const sensorFacts = (deviceIds: DeviceGroupRecord['device_ids'], index: DeviceProvisioningIndex) => {
  const counts: SensorCounts = {
    total_device_count: 0,
    total_provisioned_count: 0,
    total_deprovisioned_count: 0,
    total_never_provisioned_count: 0,
    total_prov_failed_count: 0,
  };
  const lastContacts: number[] = [];
  for (const id of Array.isArray(deviceIds) ? deviceIds : []) {
    if (id === null) continue;
    counts.total_device_count += 1;
    const device = index.get(Number(id));
    const count = countOfStatus[device?.provisioning_status ?? ''];
    if (count) counts[count] += 1;
    if (count === 'total_provisioned_count' && device?.last_connected_ts) lastContacts.push(device.last_connected_ts);
  }
  return { ...counts, last_connected_ts_ascending: lastContacts.sort((one, other) => one - other) };
};

export const hasDevices = ({ device_ids }: Pick<GroupFields, 'device_ids'>): boolean =>
  device_ids?.some(id => id !== null) ?? false;

type OwnerNameOf = (suborgUUID?: string) => string | null | undefined;

const isShownBelow = (node: GroupTreeNode) => !node.is_asset && !node.ext_datasource?.length && hasDevices(node);

const decorated = (
  { children: below = [], ...node }: GroupTreeNode,
  index: DeviceProvisioningIndex,
  ownerNameOf: OwnerNameOf,
): PowertrainTreeNode => {
  // The parts of a powertrain go: it stands at the end of its branch.
  const children = below.filter(isShownBelow).map(child => decorated(child, index, ownerNameOf));
  return {
    ...node,
    ...sensorFacts(node.device_ids, index),
    suborg_name: ownerNameOf(node.suborg_uuid),
    ...(children.length > 0 ? { children } : null),
  };
};

export const processTransformedDeviceTreeData = (
  groups: readonly GroupTreeNode[],
  index: DeviceProvisioningIndex,
  ownerNameOf: OwnerNameOf,
): PowertrainTreeNode[] =>
  groups.filter(node => !node.is_asset && hasDevices(node)).map(node => decorated(node, index, ownerNameOf));

/** A group that has the level itself keeps all that it holds, unless something below has it too. */
export const filterNodesByAlertLevel = (
  nodes: readonly PowertrainTreeNode[],
  level: AlertLevel,
): PowertrainTreeNode[] =>
  nodes.flatMap(node => {
    const children = filterNodesByAlertLevel(node.children ?? [], level);
    if (children.length > 0) return [{ ...node, children }];
    return node.alert_level === level ? [node] : [];
  });

export const countPowertrains = (nodes: readonly PowertrainTreeNode[]): number =>
  nodes.reduce((sum, node) => sum + (node.is_powertrain ? 1 : 0) + countPowertrains(node.children ?? []), 0);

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
