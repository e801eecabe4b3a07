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

/** Whether the group of this path is a powertrain, into which nothing is put from the asset list. */
export const isPowertrainAt = (
  nodes: readonly { fq_dg_path: string; is_group: boolean; is_powertrain?: boolean }[],
  path: string,
): boolean => path !== '' && Boolean(nodes.find(node => node.is_group && node.fq_dg_path === path)?.is_powertrain);

/** The group of this path as a place for something new; none where the path leads into a powertrain. */
export const openGroupAt = <Node extends { fq_dg_path: string; is_group: boolean; is_powertrain?: boolean }>(
  nodes: readonly Node[],
  path: string,
): Node | undefined => {
  if (path === '') return undefined;
  const leadsThrough = (node: Node) => node.is_group && `${path}.`.startsWith(`${node.fq_dg_path}.`);
  if (nodes.some(node => node.is_powertrain && leadsThrough(node))) return undefined;
  return nodes.find(node => node.is_group && node.fq_dg_path === path);
};
