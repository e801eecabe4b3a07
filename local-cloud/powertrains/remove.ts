import { assetsOf } from '../assets/data';
import { deleteDevice, deleteGroup } from '../assets/edits';
import { isBelow, type Group } from '../assets/records';
import type { Organisation } from '../organisation/data';
import { findMachine } from './data';

/** Places that never got a unit go with their machine; sensors with a history move up. */
export function deletePowertrain(organisation: Organisation, id: number): Group {
  const { fq_dg_path } = findMachine(organisation, id);
  const unused = [...assetsOf(organisation.slug).devices.values()].filter(
    device => isBelow(device.fq_dg_path, fq_dg_path) && device.provisioning_status === 'NEVER-PROVISIONED',
  );
  for (const device of unused) deleteDevice(organisation, device.id);
  return deleteGroup(organisation, fq_dg_path);
}
