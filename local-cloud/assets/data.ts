// The asset trees of all organisations, indexed by id.
import { notFound } from '../core/errors';
import { inWorld, worldSize } from '../core/world';
import { organisations } from '../organisation/data';
import { isOwnedBy, placeOf } from '../organisation/find';
import type { Device, Group } from './records';
import { sampleDevices } from './sampleDevices';
import { samplePowertrains } from './samplePowertrains';
import { acmeGroups, organisationBySlug, sampleGroups } from './sampleGroups';

export type Assets = { groups: Map<number, Group>; devices: Map<number, Device> };

/**
 * Both maps are keyed by the id in the record, so two records with one id would leave only the
 * later.
 */
const toAssets = (groups: Group[], devices: Device[]): Assets => ({
  groups: new Map(groups.map(group => [group.id, group])),
  devices: new Map(devices.map(device => [device.id, device])),
});

/**
 * Groups and sensors may both begin at `firstId`, as they are kept in separate maps.
 */
function smallTree(slug: string, firstId: number, groupName: string, count: number): Assets {
  const main = organisationBySlug(slug).suborgs[0]!.uuid;
  const groups = sampleGroups(firstId, [{ name: groupName }], main);
  return toAssets(groups, sampleDevices(firstId, count, groups, main));
}

const trees = inWorld(() => {
  const acme = organisationBySlug('acme');
  const groups = acmeGroups(acme, worldSize() === 'large');
  const devices = sampleDevices(1, worldSize() === 'large' ? 10_000 : 60, groups, acme.suborgs[0]!.uuid);
  // Sensors of the powertrains are numbered on from the others, for example from 61 after 60, so
  // that none replaces another in the map.
  const powertrains = samplePowertrains(groups, devices.length + 1);
  // Ids must differ between organisations too: corrected speeds and phone readings are kept by
  // sensor id without the organisation. Hence the starts at 20,001 and 30,001.
  return new Map([
    ['acme', toAssets([...groups, ...powertrains.groups], [...devices, ...powertrains.devices])],
    ['beta', smallTree('beta', 20_001, 'Paper Machine', 6)],
    ['device_lab', smallTree('device_lab', 30_001, 'Shaker Table', 4)],
  ]);
});

/** The tree of an organisation, empty for one that has just been created. */
export function assetsOf(organisationSlug: string): Assets {
  const known = trees().get(organisationSlug);
  if (known) return known;
  // Stored before it is returned, so that later edits reach the same maps.
  const empty = toAssets([], []);
  trees().set(organisationSlug, empty);
  return empty;
}

/** A sensor as this organisation or sub-organisation may see it. */
export function sensorOf(slug: string, id: number | string): Device {
  const place = placeOf(slug);
  const device = assetsOf(place.organisation.slug).devices.get(Number(id));
  // A sensor of another sub-organisation gets the same answer as one that does not exist.
  if (!device || !isOwnedBy(place)(device)) throw notFound(`Device ${id}`);
  return device;
}

/**
 * Looks through all organisations, not just one, to keep ids apart everywhere. With no records at
 * all, the first id is 1.
 */
export const nextId = (kind: 'groups' | 'devices') =>
  1 +
  Math.max(
    0,
    ...organisations().map(({ slug }) =>
      [...assetsOf(slug)[kind].keys()].reduce((highest, id) => Math.max(highest, id), 0),
    ),
  );
