// Components in the asset tree: one group each, with one new sensor for each mount point.
import { assetsOf, nextId } from '../assets/data';
import type { Device, Group } from '../assets/records';
import { makeDevice } from '../assets/sampleDevices';
import { makeGroup } from '../assets/sampleGroups';
import { tellDevices, tellGroups } from '../assets/tell';
import { filledText, number, text, textOr, texts } from '../core/fields';
import type { Organisation } from '../organisation/data';
import type { Component } from './records';

/**
 * Reads a component from a request. It has no id yet, because addPart takes that from the group it
 * makes. A component sent without an asset_type counts as drive_train.
 */
export const componentIn = (body: unknown): Omit<Component, 'id'> => ({
  name: filledText(body, 'name'),
  serial_number: text(body, 'serial_number'),
  component_class: text(body, 'component_class'),
  component_subclass: text(body, 'component_subclass'),
  manufacturer: text(body, 'manufacturer'),
  model: text(body, 'model'),
  asset_type: textOr(body, 'asset_type', 'drive_train'),
  asset_seq_id: number(body, 'asset_seq_id'),
  mount_points: texts(body, 'mount_points'),
});

/**
 * Stores one sensor per mount point, in the order given, and returns them without telling clients,
 * which addPart does after it has told the group. The part Blade with Inlet and Drive End yields
 * Blade Inlet and Blade Drive End.
 */
export function addSensors({ slug }: Organisation, part: Group, mountPoints: string[]): Device[] {
  const { devices } = assetsOf(slug);
  return mountPoints.map(mountPoint => {
    const made = makeDevice(nextId('devices'), `${part.name} ${mountPoint}`, part.fq_dg_path, part.suborg_uuid);
    // These fields must follow the spread, so that the group's asset type wins over what
    // makeDevice set.
    const device = { ...made, is_in_powertrain: true, asset_type: part.asset_type };
    devices.set(device.id, device);
    return device;
  });
}

/** Clients hear of the group before its sensors, so that these find their place. */
export function addPart(organisation: Organisation, machine: Group, component: Omit<Component, 'id'>): Component {
  const group: Group = {
    ...makeGroup(nextId('groups'), component.name, machine.fq_dg_path, machine.suborg_uuid),
    is_asset: true,
    is_in_powertrain: true,
    asset_type: component.asset_type,
  };
  assetsOf(organisation.slug).groups.set(group.id, group);
  // The sensors copy the group's name, path, suborganisation and asset type, so the group has to
  // be complete by now.
  const devices = addSensors(organisation, group, component.mount_points);
  tellGroups(organisation, [{ after: group }]);
  tellDevices(
    organisation,
    devices.map(after => ({ after })),
  );
  return { id: group.id, ...component };
}
