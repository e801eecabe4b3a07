import type { PowertrainTreeNode } from './treeData';

type Holder = Pick<PowertrainTreeNode, 'device_ids'>;

// Rows ask again each time they are drawn, and a group at the top may hold thousands of sensors.
const known = new WeakMap<readonly (number | null)[], ReadonlySet<number | null>>();

const idsOf = ({ device_ids = [] }: Holder): ReadonlySet<number | null> => {
  const ids = known.get(device_ids) ?? new Set(device_ids);
  known.set(device_ids, ids);
  return ids;
};

/** Whether every sensor of the powertrain is in the group too. */
export const holdsSensorsOf = (group: Holder, powertrain: Holder): boolean => {
  const ids = idsOf(group);
  return powertrain.device_ids?.every(id => ids.has(id)) ?? true;
};
