// Tells clients what became of groups and sensors. Each client hears only of what its organisation or
// sub-organisation owns: a record that changes hands leaves one screen and appears on the other.
import { broadcast, type Message } from '../core/channels';
import { MAIN, type Organisation } from '../organisation/data';
import { assetsOf } from './data';
import { contentsByGroup } from './levels';
import type { Device, Group } from './records';

/** A record before and after an edit; nothing before a creation, nothing after a deletion. */
export type Edit<T> = { before?: T; after?: T };

type Sorted<T> = { add: T[]; update: T[]; delete: T[] };

function seenBy<T extends { suborg_uuid: string }>(suborgUuid: string | undefined, edits: Edit<T>[]): Sorted<T> {
  const sorted: Sorted<T> = { add: [], update: [], delete: [] };
  const sees = (record: T | undefined) =>
    record && (suborgUuid === undefined || record.suborg_uuid === suborgUuid) ? record : undefined;
  for (const { before, after } of edits) {
    const [was, is] = [sees(before), sees(after)];
    if (is) sorted[was ? 'update' : 'add'].push(is);
    else if (was) sorted.delete.push(was);
  }
  return sorted;
}

function tell<T extends { suborg_uuid: string }>(
  organisation: Organisation,
  edits: Edit<T>[],
  toMessages: (action: NonNullable<Message['action']>, records: T[]) => Message[],
) {
  for (const { slug, uuid } of organisation.suborgs) {
    const isMain = slug === MAIN;
    const sorted = seenBy(isMain ? undefined : uuid, edits);
    for (const action of ['delete', 'add', 'update'] as const) {
      if (sorted[action].length === 0) continue;
      for (const message of toMessages(action, sorted[action])) broadcast(isMain ? organisation.slug : slug, message);
    }
  }
}

export function tellDevices(organisation: Organisation, edits: Edit<Device>[]) {
  tell(organisation, edits, (action, devices) => {
    // Clients remove only the first sensor that a deletion names.
    const lists = action === 'delete' ? devices.map(device => [device]) : [devices];
    return lists.map(list => ({ module: 'device-list', action, payload: { devices: list } }));
  });
}

export function tellGroups(organisation: Organisation, edits: Edit<Group>[]) {
  const { groups, devices } = assetsOf(organisation.slug);
  const contents = contentsByGroup(groups.values(), devices.values());
  tell(organisation, edits, (action, list) => {
    const records = list.map(group => ({
      ...group,
      ...contents.get(group.id)?.levels,
      device_ids: contents.get(group.id)?.deviceIds ?? [],
    }));
    return [{ module: 'device-group-list', action, payload: { device_groups: records } }];
  });
}
