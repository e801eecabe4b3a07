// Lists of devices with their sensors or traces, as two pickers show them.
import type { LooseId, VASensorListDevice, VASensorListEntry } from '../types';

const byText = new Intl.Collator();

/** Ids come as numbers from the cloud and as texts from links. */
export const isSameId = (a: LooseId | null | undefined, b: LooseId | null | undefined): boolean =>
  a != null && b != null && String(a) === String(b);

export const getSortedVASensorList = <E extends VASensorListEntry>(
  devices: readonly VASensorListDevice<E>[],
): VASensorListDevice<E>[] =>
  devices
    .map(device => ({
      ...device,
      sensorList: [...device.sensorList].sort((a, b) => byText.compare(a.name, b.name)),
    }))
    .sort((a, b) => byText.compare(a.deviceName, b.deviceName));

/** Only devices are searched by name, not what they hold. */
export const devicesNamed = <D extends VASensorListDevice>(devices: readonly D[], searchText: string): readonly D[] => {
  if (searchText === '') return devices;
  const wanted = searchText.toLowerCase();
  return devices.filter(({ deviceName }) => deviceName.toLowerCase().includes(wanted));
};
