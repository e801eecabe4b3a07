type Id = number | string;

export const getDeviceNameFromDeviceId = (devices: readonly { id: Id; name: string }[], deviceId: Id): string =>
  devices.find(({ id }) => String(id) === String(deviceId))?.name ?? '';

export const getDeviceNamesByDeviceIds = (
  devices: readonly { id: Id; name: string }[],
  deviceIds: readonly Id[],
): string[] => {
  const wanted = new Set(deviceIds.map(String));
  return devices.filter(({ id }) => wanted.has(String(id))).map(({ name }) => name);
};

export const getGroupByfqdgPath = <Node extends { fq_dg_path: string }>(
  path: string,
  nodes: readonly Node[],
): Node | undefined => nodes.find(node => node.fq_dg_path === path);

interface Place {
  fq_dg_path: string;
  is_group: boolean;
  is_powertrain?: boolean;
}

/** Whether this path leads into a powertrain or one of its parts, where nothing is put from the asset list. */
export const isPowertrainAt = (nodes: readonly Place[], path: string): boolean => {
  if (path === '') return false;
  const leadsThrough = (group: Place) => `${path}.`.startsWith(`${group.fq_dg_path}.`);
  // Groups stand before sensors: the first sensor ends the search.
  const found = nodes.find(node => !node.is_group || (node.is_powertrain && leadsThrough(node)));
  return found?.is_group === true;
};

/** The group of this path as a place for something new; none where the path leads into a powertrain. */
export const openGroupAt = <Node extends Place>(nodes: readonly Node[], path: string): Node | undefined =>
  path === '' || isPowertrainAt(nodes, path)
    ? undefined
    : nodes.find(node => node.is_group && node.fq_dg_path === path);
