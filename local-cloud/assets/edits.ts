// Edits of an asset tree. Every group and sensor below a moved or deleted group changes with it.
import { invalid, notFound } from '../core/errors';
import type { Organisation, SubOrganisation } from '../organisation/data';
import { assetsOf, nextId, type Assets } from './data';
import { groupIdOf, isAtOrBelow, isBelow, parentPath, type Device, type Group } from './records';
import { makeGroup } from './sampleGroups';
import { tellDevices, tellGroups, type Edit } from './tell';

/**
 * Takes a full path or a bare id: `1.2` and `2` find the same group. Callers go on with the path
 * in the record, not with the text they were given.
 */
export function groupAt(assets: Assets, pathOrId: string): Group {
  const group = assets.groups.get(groupIdOf(pathOrId));
  if (!group) throw notFound(`Group ${pathOrId}`);
  return group;
}

/**
 * Names need to differ only among groups directly under the same parent, ignoring case. `except`
 * is the group being renamed or moved, which would otherwise collide with itself.
 */
export function refuseTakenName(assets: Assets, name: string, parent: string, except?: Group) {
  const taken = [...assets.groups.values()].some(
    group =>
      group !== except && parentPath(group.fq_dg_path) === parent && group.name.toLowerCase() === name.toLowerCase(),
  );
  if (taken) throw invalid(`400: a group with the name ${name} already exists`, 'DEVICE-SERVICE__GROUP-EXISTS');
}

/** Replaces the records by changed ones and says what changed. */
function change<T extends { id: number }>(
  records: Map<number, T>,
  chosen: T[],
  patch: (record: T) => Partial<T>,
): Edit<T>[] {
  // Puts a new object into the map and leaves the old one untouched, so `before` still holds the
  // former path and values. Variables that callers fetched earlier also keep the old record.
  return chosen.map(before => {
    const after = { ...before, ...patch(before) };
    records.set(before.id, after);
    return { before, after };
  });
}

/** Tells of the groups on these paths: members and alert levels of a group follow from what is in it. */
export function tellGroupsOn(organisation: Organisation, ...paths: string[]) {
  const { groups } = assetsOf(organisation.slug);
  // Takes every group along each path: `1.2` gives 1 and 2, and shared ancestors count once. An
  // empty path gives 0, an id that `nextId` never hands out.
  const ids = new Set(paths.flatMap(path => path.split('.').map(Number)));
  tellGroups(
    organisation,
    [...groups.values()].filter(({ id }) => ids.has(id)).map(same => ({ before: same, after: same })),
  );
}

export function createGroup(
  organisation: Organisation,
  suborg: SubOrganisation,
  name: string,
  parentPathText: string,
): Group {
  const assets = assetsOf(organisation.slug);
  const parent = parentPathText === '' ? undefined : groupAt(assets, parentPathText);
  refuseTakenName(assets, name, parent?.fq_dg_path ?? '');
  // Under a parent, the new group belongs to the parent's sub-organisation, whichever one was
  // passed in; that one counts only at the top.
  const group = makeGroup(nextId('groups'), name, parent?.fq_dg_path ?? '', parent?.suborg_uuid ?? suborg.uuid);
  assets.groups.set(group.id, group);
  // An edit with only `after` is a new record, one with only `before` a deleted one.
  tellGroups(organisation, [{ after: group }]);
  return group;
}

export function renameGroup(organisation: Organisation, path: string, name: string): Group {
  const assets = assetsOf(organisation.slug);
  const group = groupAt(assets, path);
  refuseTakenName(assets, name, parentPath(group.fq_dg_path), group);
  tellGroups(
    organisation,
    change(assets.groups, [group], () => ({ name })),
  );
  // `group` is still the record from before the change, so the new name has to be added.
  return { ...group, name };
}

/** Groups below go too; their sensors stay and move up to where the group stood. */
export function deleteGroup(organisation: Organisation, path: string): Group {
  const assets = assetsOf(organisation.slug);
  const group = groupAt(assets, path);
  // Groups and sensors are both collected before anything changes, as the search goes by their
  // present paths.
  const gone = [...assets.groups.values()].filter(({ fq_dg_path }) => isAtOrBelow(fq_dg_path, group.fq_dg_path));
  const freed = [...assets.devices.values()].filter(({ fq_dg_path }) => isAtOrBelow(fq_dg_path, group.fq_dg_path));
  for (const { id } of gone) assets.groups.delete(id);
  const parent = assets.groups.get(groupIdOf(parentPath(group.fq_dg_path)));
  const isInMachine = parent?.is_powertrain || parent?.is_in_powertrain;
  // Sensors that land outside a machine, or at the top, lose their machine marks. If the parent is
  // itself part of a powertrain, they keep them.
  const place = {
    fq_dg_path: parentPath(group.fq_dg_path),
    ...(!isInMachine && { is_in_powertrain: false, asset_type: null }),
  };
  tellDevices(
    organisation,
    change(assets.devices, freed, () => place),
  );
  tellGroups(
    organisation,
    gone.map(before => ({ before })),
  );
  // Comes last, when the groups are gone and the sensors have moved, because members and alert
  // levels of the ancestors follow from the new state.
  tellGroupsOn(organisation, place.fq_dg_path);
  return group;
}

export function moveDevices(organisation: Organisation, ids: number[], target: string): Group | undefined {
  const assets = assetsOf(organisation.slug);
  const group = target === '' ? undefined : groupAt(assets, target);
  const devices = ids.map(id => assets.devices.get(id)).filter((device): device is Device => device !== undefined);
  // One unknown id refuses the whole move before any sensor has changed.
  if (devices.length < ids.length) throw notFound('One of the devices');
  // At the top there is no group to take a sub-organisation from, so a sensor keeps its own.
  const edits = change(assets.devices, devices, device => ({
    fq_dg_path: group?.fq_dg_path ?? '',
    suborg_uuid: group?.suborg_uuid ?? device.suborg_uuid,
  }));
  tellDevices(organisation, edits);
  // `devices` holds the old records, so their paths are the ones the sensors left. Groups on both
  // the old and new paths are told.
  tellGroupsOn(organisation, ...devices.map(({ fq_dg_path }) => fq_dg_path), group?.fq_dg_path ?? '');
  return group;
}

export function moveGroup(organisation: Organisation, moved: string, target: string): Group {
  const assets = assetsOf(organisation.slug);
  const group = groupAt(assets, moved);
  const parent = target === '' ? undefined : groupAt(assets, target);
  const from = group.fq_dg_path;
  // Otherwise the group would hang below itself, with no way up to the top: 1.2 cannot go into
  // 1.2.3.
  if (parent && isAtOrBelow(parent.fq_dg_path, from))
    throw invalid('A group cannot be moved into itself or a group below it');
  const to = parent ? `${parent.fq_dg_path}.${group.id}` : String(group.id);
  refuseTakenName(assets, group.name, parent?.fq_dg_path ?? '', group);

  const follow = <T extends { fq_dg_path: string; suborg_uuid: string }>(record: T) => ({
    fq_dg_path: to + record.fq_dg_path.slice(from.length),
    suborg_uuid: parent?.suborg_uuid ?? record.suborg_uuid,
  });
  const inside = ({ fq_dg_path }: { fq_dg_path: string }) => fq_dg_path === from || isBelow(fq_dg_path, from);
  const groups = change(assets.groups, [...assets.groups.values()].filter(inside), group => follow(group));
  const devices = change(assets.devices, [...assets.devices.values()].filter(inside), device => follow(device));
  tellGroups(organisation, groups);
  tellDevices(organisation, devices);
  // Ancestors on both sides are told after all records have moved, since one side lost members and
  // the other gained them.
  tellGroupsOn(organisation, parentPath(from), parentPath(to));
  // Read again from the map, as `group` still has the old path.
  return assets.groups.get(group.id)!;
}

export function updateDevice(organisation: Organisation, device: Device, patch: Partial<Device>): Device {
  const { devices } = assetsOf(organisation.slug);
  tellDevices(
    organisation,
    change(devices, [device], () => patch),
  );
  return devices.get(device.id)!;
}

export function deleteDevice(organisation: Organisation, id: number) {
  const assets = assetsOf(organisation.slug);
  const device = assets.devices.get(id);
  if (!device) throw notFound(`Device ${id}`);
  assets.devices.delete(id);
  // The sensor is already out of the map when its groups are told, so they no longer count it.
  tellDevices(organisation, [{ before: device }]);
  tellGroupsOn(organisation, device.fq_dg_path);
}
