// Changes a powertrain. A request names only what differs; components without an id are new.
import { assetsOf } from '../assets/data';
import { renameGroup, tellGroupsOn, updateDevice } from '../assets/edits';
import type { Group } from '../assets/records';
import { tellDevices } from '../assets/tell';
import { invalid } from '../core/errors';
import { filledText, isRecord, listOr, number, numberOr, textOr, texts } from '../core/fields';
import type { Organisation } from '../organisation/data';
import { findMachine, keep, powertrainOf } from './data';
import { addPart, addSensors, componentIn } from './parts';
import type { Component, Powertrain } from './records';
import { firmwareIn, profileIn, rangeOfSpeed, speedIn } from './settings';

/** Sensors keep their history when their component becomes another model: only their place has a new name. */
function renameMountPoints(organisation: Organisation, part: Group, component: Component, change: unknown): string[] {
  // Maps old places to new ones. Without a usable mapping each place keeps its name.
  const mapping = isRecord(change) && isRecord(change.mount_pt_mapping) ? change.mount_pt_mapping : {};
  const sensors = [...assetsOf(organisation.slug).devices.values()].filter(
    ({ fq_dg_path }) => fq_dg_path === part.fq_dg_path,
  );
  // Finds the sensors before any of them is renamed. If Inlet and Outlet swap names, a search
  // between the two renames could meet two sensors called Outlet and pick the wrong one.
  const renamed = component.mount_points.map(before => {
    const after = textOr(mapping, before, before);
    const sensor = sensors.find(({ name }) => name === `${part.name} ${before}`);
    return { before, after, sensor };
  });
  for (const { before, after, sensor } of renamed)
    if (sensor && after !== before) updateDevice(organisation, sensor, { name: `${part.name} ${after}` });
  // Includes places that have no sensor, so the component's list keeps its length and order.
  return renamed.map(({ after }) => after);
}

/**
 * The order matters: sensors are found by the component's present name and path, so their places
 * are dealt with before the component itself is renamed.
 */
function editPart(organisation: Organisation, component: Component, change: unknown): Component {
  const part = assetsOf(organisation.slug).groups.get(component.id);
  if (!part) throw invalid(`The component ${component.name} does not exist any more`);
  const mounted = renameMountPoints(organisation, part, component, change);
  // Compared with the names after the mapping. If Inlet became Outlet and the request lists Outlet
  // and Foot, only Foot gets a new sensor. Places that the request leaves out stay.
  const added = texts(change, 'mount_points').filter(name => !mounted.includes(name));
  tellDevices(
    organisation,
    addSensors(organisation, part, added).map(after => ({ after })),
  );
  const name = textOr(change, 'name', component.name);
  // Skipped when the name is the same, so a request that repeats it causes no rename.
  if (name !== part.name) renameGroup(organisation, part.fq_dg_path, name);
  return {
    ...component,
    name,
    serial_number: textOr(change, 'serial_number', component.serial_number),
    component_class: textOr(change, 'component_class', component.component_class),
    component_subclass: textOr(change, 'component_subclass', component.component_subclass),
    manufacturer: textOr(change, 'manufacturer', component.manufacturer),
    model: textOr(change, 'model', component.model),
    asset_seq_id: numberOr(change, 'asset_seq_id', component.asset_seq_id),
    mount_points: [...mounted, ...added],
  };
}

/**
 * The loose comparison treats null like a missing id, while 0 counts as an id.
 */
const hasId = (change: unknown) => isRecord(change) && change.id != null;

/**
 * Components that the request doesn't mention are kept as they are. If two changes carry the same
 * id, the later one wins, and an id that the powertrain doesn't have is passed over.
 */
function editParts(organisation: Organisation, machine: Group, before: Powertrain, changes: unknown[]): Component[] {
  const changed = new Map(changes.filter(hasId).map(change => [number(change, 'id'), change]));
  const standing = before.assets.map(component => {
    const change = changed.get(component.id);
    return change ? editPart(organisation, component, change) : component;
  });
  // Changes without an id are parsed here a second time; changesIn did so merely to refuse bad
  // ones early.
  const added = changes.filter(change => !hasId(change)).map(componentIn);
  const all = [...standing, ...added.map(component => addPart(organisation, machine, component))];
  // New components were appended, so they are sorted into the chain: one with sequence 2 moves
  // between 1 and 3. Without additions the order stays, even if a sequence number was edited.
  return added.length > 0 ? all.sort((a, b) => a.asset_seq_id - b.asset_seq_id) : all;
}

/** Refuses a body of the wrong shape at once, before the work is put off. */
export function changesIn(body: unknown, before: Powertrain) {
  // Absent fields fall back on the record before the change, so a request may name either part
  // alone.
  const [powertrain, settings] = isRecord(body) ? [body.powertrain, body.additional_configs] : [];
  const parts = listOr(powertrain, 'assets');
  // Called just for its refusals; the result is dropped.
  for (const part of parts.filter(change => !hasId(change))) componentIn(part);
  return {
    parts,
    record: {
      name: isRecord(powertrain) && powertrain.name !== undefined ? filledText(powertrain, 'name') : before.name,
      ...rangeOfSpeed(powertrain, before),
      ...speedIn(powertrain, before),
      firmware_uuid: firmwareIn(settings, before.firmware_uuid),
      profile_config_json: profileIn(settings, before.profile_config_json),
    },
  };
}

/**
 * The body is checked against the current record before anything changes, so a malformed one
 * leaves the tree alone. That repeats any check made when the order was taken, as the record may
 * have changed since.
 */
export function editPowertrain(organisation: Organisation, id: number, body: unknown): Group {
  const before = powertrainOf(organisation, id);
  const machine = findMachine(organisation, id);
  const { parts, record } = changesIn(body, before);
  if (record.name !== machine.name) renameGroup(organisation, machine.fq_dg_path, record.name);
  // The components are edited while the argument is built, so the record is stored after they
  // succeeded. The id comes from the earlier record. For a sample, this is the moment it is first
  // kept.
  keep({ ...before, ...record, assets: editParts(organisation, machine, before, parts) });
  tellGroupsOn(organisation, machine.fq_dg_path);
  // Looked up again by id, which a rename doesn't touch, to return the group as it now stands.
  return findMachine(organisation, id);
}
