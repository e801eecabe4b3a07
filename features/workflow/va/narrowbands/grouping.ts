// One narrowband for the user: the same band on every axis of every selected device.
import type { DeviceNarrowbands, LooseId, VAGroupedNarrowband, VANarrowband } from '../types';

const byText = new Intl.Collator();

const isEnergy = ({ nb_type }: Pick<VANarrowband, 'nb_type'>) => nb_type === 'tve';

/** "Bearing, X" is the band "Bearing" of one axis. */
export const withoutAxis = (name: string): string => name.replace(/, [XYZ]$/, '');

/**
 * The three lists grow together, so the same index in each of them means the same band. Leaving an
 * entry out of one would pair a dpid with the wrong raw datapoint.
 */
const append = (known: DeviceNarrowbands | undefined, { dpid, raw_dpid, raw_dp_name }: VANarrowband) => ({
  dpids: [...(known?.dpids ?? []), dpid],
  raw_dpids: [...(known?.raw_dpids ?? []), raw_dpid],
  raw_dp_names: [...(known?.raw_dp_names ?? []), raw_dp_name],
});

/**
 * Takes range and peak from the first band but leaves the device map empty, because addToGroup
 * enters that same band right afterwards. Filling it here would list the band twice.
 */
const newGroup = (name: string, { fmin, fmax, nb_type, peak_amplitude, frequency_at_peak_amp }: VANarrowband) => ({
  name,
  fmin,
  fmax,
  nb_type,
  peak_amplitude,
  frequency_at_peak_amp,
  deviceNBDataMap: {},
});

/**
 * Returns a new group that also covers this band. The range is widened to hold both: 10 to 50 and
 * 20 to 80 become 10 to 80.
 */
const addToGroup = (group: VAGroupedNarrowband, device: string, band: VANarrowband): VAGroupedNarrowband => {
  // Amplitude and frequency are taken from the same source, so the frequency is the one at which
  // that peak lies. On a tie the earlier band stays.
  const strongest = band.peak_amplitude > group.peak_amplitude ? band : group;
  return {
    ...group,
    fmin: Math.min(group.fmin, band.fmin),
    fmax: Math.max(group.fmax, band.fmax),
    peak_amplitude: strongest.peak_amplitude,
    frequency_at_peak_amp: strongest.frequency_at_peak_amp,
    deviceNBDataMap: { ...group.deviceNBDataMap, [device]: append(group.deviceNBDataMap[device], band) },
  };
};

/**
 * Puts the energy group first, whatever its name, and the others after it by name. The filter
 * makes a new array, so sorting leaves the caller's list as it was.
 */
const getSortedGroupedNarrowband = (groups: readonly VAGroupedNarrowband[]): VAGroupedNarrowband[] => {
  const energy = groups.find(isEnergy);
  const others = groups.filter(group => group !== energy).sort((a, b) => byText.compare(a.name, b.name));
  return energy ? [energy, ...others] : others;
};

/**
 * Takes the narrowbands by device id. JavaScript lists numeric field names in rising order, so the devices are sorted.
 */
export const getGroupedNarrowBands = (
  bandsOfDevices: Readonly<Record<string, readonly VANarrowband[]>>,
): VAGroupedNarrowband[] => {
  // The name without its axis is the key. "Bearing, X" and "Bearing, Y" of device 7 and "Bearing,
  // X" of device 9 end in one group "Bearing", with two dpids under 7 and one under 9.
  const groups = new Map<string, VAGroupedNarrowband>();
  for (const [device, bands] of Object.entries(bandsOfDevices)) {
    for (const band of bands) {
      const name = isEnergy(band) ? 'TVE' : withoutAxis(band.name);
      groups.set(name, addToGroup(groups.get(name) ?? newGroup(name, band), device, band));
    }
  }
  return getSortedGroupedNarrowband([...groups.values()]);
};

/**
 * One matching dpid on any device is enough. The raw datapoints are not looked at.
 */
const holdsAny = ({ deviceNBDataMap }: VAGroupedNarrowband, wanted: ReadonlySet<number>) =>
  Object.values(deviceNBDataMap).some(({ dpids }) => dpids.some(dpid => wanted.has(dpid)));

/**
 * Returns whole groups, with the axes and devices that were not asked for, in the order of the
 * given list. The ids are turned into numbers first, because a Set would not find 42 by "42".
 */
export const getSelectedNBDPIDGroupedNBList = (
  groups: readonly VAGroupedNarrowband[],
  nbDPIDs: readonly LooseId[],
): VAGroupedNarrowband[] => {
  const wanted = new Set(nbDPIDs.map(Number));
  return groups.filter(group => holdsAny(group, wanted));
};

/**
 * If the id occurs in several groups, the first in the list wins; if in none, the result is
 * undefined.
 */
export const getSelectedNBDPIDGroupedNB = (
  groups: readonly VAGroupedNarrowband[],
  nbDPID: LooseId,
): VAGroupedNarrowband | undefined => getSelectedNBDPIDGroupedNBList(groups, [nbDPID])[0];
