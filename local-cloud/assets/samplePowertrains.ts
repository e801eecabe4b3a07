// Machines whose parts turn each other: the group of the machine holds one group for each part.
import type { Device, Group } from './records';
import { sampleDevices } from './sampleDevices';
import { makeGroup } from './sampleGroups';

type Part = readonly [name: string, assetType: string];
type Plan = { name: string; in: string; parts: readonly Part[]; sensors: number };

/**
 * `in` must be the name of a standing group. Keep `sensors` at 14 or fewer: `sampleDevices` puts
 * the fifteenth at the top level, outside the machine, while `build` would still mark it as part
 * of the powertrain.
 */
const plans: Plan[] = [
  {
    name: 'Compressor Train',
    in: 'Compressor Station',
    parts: [
      ['Compressor Motor', 'prime_mover'],
      ['Compressor Gearbox', 'drive_train'],
      ['Compressor Screw', 'final_drive'],
    ],
    sensors: 8,
  },
  {
    name: 'Feed Water Train',
    in: 'Pump House',
    parts: [
      ['Feed Water Motor', 'prime_mover'],
      ['Feed Water Pump', 'final_drive'],
    ],
    sensors: 4,
  },
  {
    // The parts are in the wrong order on purpose: the driven end was entered first.
    name: 'Roller Train',
    in: 'Test Bench',
    parts: [
      ['Roller', 'final_drive'],
      ['Roller Motor', 'prime_mover'],
      ['Roller Gearbox', 'drive_train'],
    ],
    sensors: 6,
  },
];

/**
 * The machine takes the first group id and its parts the ids that follow, in the order of the
 * plan. That order is kept as entered, so it need not run from the driving end to the driven one.
 */
function build(plan: Plan, place: Group, powertrainId: number, firstGroupId: number, firstDeviceId: number) {
  const { suborg_uuid } = place;
  const machine: Group = {
    ...makeGroup(firstGroupId, plan.name, place.fq_dg_path, suborg_uuid),
    is_powertrain: true,
    asset_type: 'powertrain',
    powertrain_id: powertrainId,
  };
  const groups = plan.parts.map(([name, asset_type], index): Group => ({
    ...makeGroup(firstGroupId + 1 + index, name, machine.fq_dg_path, suborg_uuid),
    is_asset: true,
    is_in_powertrain: true,
    asset_type,
  }));
  // Both this remainder and the one in `sampleDevices` go by the number of parts, so the asset
  // type matches the group that holds the sensor.
  const devices = sampleDevices(firstDeviceId, plan.sensors, groups, suborg_uuid).map((device, index) => ({
    ...device,
    is_in_powertrain: true,
    asset_type: plan.parts[index % plan.parts.length]![1],
  }));
  return { groups: [machine, ...groups], devices };
}

/** The ids of groups and sensors go on from those that stand already. */
export function samplePowertrains(standing: Group[], firstDeviceId: number) {
  const groups: Group[] = [];
  const devices: Device[] = [];
  for (const [index, plan] of plans.entries()) {
    const place = standing.find(({ name }) => name === plan.in)!;
    // Counting what earlier rounds made keeps ids apart. After 15 standing groups the first train
    // takes 16 to 19, the second 20 to 22 and the third starts at 23. This needs standing ids that
    // run from 1 to the length of the list.
    const made = build(plan, place, index + 1, standing.length + groups.length + 1, firstDeviceId + devices.length);
    groups.push(...made.groups);
    devices.push(...made.devices);
  }
  return { groups, devices };
}
