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
