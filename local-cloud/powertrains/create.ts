// Makes a powertrain: its record, its groups and its sensors.
import { assetsOf, nextId } from '../assets/data';
import { groupAt, refuseTakenName, tellGroupsOn } from '../assets/edits';
import type { Group } from '../assets/records';
import { makeGroup } from '../assets/sampleGroups';
import { tellGroups } from '../assets/tell';
import { invalid } from '../core/errors';
import { filledText, isRecord, list, textOr } from '../core/fields';
import type { Place } from '../organisation/find';
import { defaultFirmware, keep, nextPowertrainId, onSchedule } from './data';
import { addPart, componentIn } from './parts';
import { firmwareIn, profileIn, rangeOfSpeed, speedIn } from './settings';

/**
 * What speedIn falls back on for a new powertrain; an edit passes the existing record instead.
 */
const noSpeed = { override_cpm: false, default_cpm: null, cpm_device_id: null, cpm_global_dpid: null };

/** Refuses a body of the wrong shape at once, before the work is put off. */
export function orderIn(body: unknown) {
  // A body that isn't a record leaves both parts undefined, and the field helpers below have to
  // deal with that.
  const [powertrain, settings] = isRecord(body) ? [body.powertrain, body.additional_configs] : [];
  const components = list(powertrain, 'assets').map(componentIn);
  if (components.length === 0) throw invalid('A powertrain needs a component');
  // The record lacks its id and its assets, which createPowertrain adds once the groups exist.
  return {
    parentPath: textOr(powertrain, 'fq_dg_path', ''),
    components,
    record: {
      name: filledText(powertrain, 'name'),
      ...rangeOfSpeed(powertrain, { rpm_min: 0, rpm_max: 0 }),
      ...speedIn(powertrain, noSpeed),
      firmware_uuid: firmwareIn(settings, defaultFirmware),
      profile_config_json: profileIn(settings, onSchedule),
    },
  };
}

/**
 * The lookup of the parent and the check of the name come before the first change, so a refusal
 * there leaves no group behind.
 */
export function createPowertrain({ organisation, suborg }: Place, order: ReturnType<typeof orderIn>): Group {
  const { record, components, parentPath } = order;
  const assets = assetsOf(organisation.slug);
  // An empty path means the top level. The machine then belongs to the suborganisation of the
  // place, otherwise to that of its parent.
  const parent = parentPath === '' ? undefined : groupAt(assets, parentPath);
  refuseTakenName(assets, record.name, parent?.fq_dg_path ?? '');
  // This reserves nothing: the number counts as taken only once keep has stored the record below.
  // No other order can get in between, because nothing here waits.
  const powertrain_id = nextPowertrainId();
  const machine: Group = {
    ...makeGroup(nextId('groups'), record.name, parent?.fq_dg_path ?? '', parent?.suborg_uuid ?? suborg.uuid),
    is_powertrain: true,
    asset_type: 'powertrain',
    powertrain_id,
  };
  assets.groups.set(machine.id, machine);
  tellGroups(organisation, [{ after: machine }]);
  // Builds the components in the order of the request, and that order goes into the record.
  const made = components.map(component => addPart(organisation, machine, component));
  keep({ powertrain_id, ...record, assets: made });
  // Only now does the machine hold its sensors, and with it every group above.
  tellGroupsOn(organisation, machine.fq_dg_path);
  // The job runner reads the name and the suborganisation of the group that a job returns.
  return machine;
}
