// A machine whose parts turn each other: the group of the machine holds one group for each part.
import type { Group } from './records';
import { sampleDevices } from './sampleDevices';
import { makeGroup } from './sampleGroups';

const parts = [
  { name: 'Compressor Motor', asset_type: 'prime_mover' },
  { name: 'Compressor Gearbox', asset_type: 'drive_train' },
  { name: 'Compressor Screw', asset_type: 'final_drive' },
];

/**
 * Takes four group ids in a row, the machine first: from 20, the machine is 20 and its parts are
 * 21 to 23. The caller must keep these free.
 */
export function samplePowertrain(place: Group, firstGroupId: number, firstDeviceId: number) {
  const { suborg_uuid } = place;
  const machine: Group = {
    ...makeGroup(firstGroupId, 'Compressor Train', place.fq_dg_path, suborg_uuid),
    is_powertrain: true,
    asset_type: 'powertrain',
    powertrain_id: 1,
  };
  const groups = parts.map(({ name, asset_type }, index): Group => ({
    ...makeGroup(firstGroupId + 1 + index, name, machine.fq_dg_path, suborg_uuid),
    is_asset: true,
    is_in_powertrain: true,
    asset_type,
  }));
  // The remainder repeats the way `sampleDevices` deals sensors over groups, so each gets the type
  // of its own part: index 7 is a gearbox sensor in both. Eight sensors stay below index 14, which
  // would fall outside the groups.
  const devices = sampleDevices(firstDeviceId, 8, groups, suborg_uuid).map((device, index) => ({
    ...device,
    is_in_powertrain: true,
    asset_type: parts[index % parts.length]!.asset_type,
  }));
  return { groups: [machine, ...groups], devices };
}
