// What can be done with a sensor from the list of a machine's sensors; its state decides.
import { ProvisionLinkType } from '@/core/records/provisionLink';
import { getProvisionLinkType } from '@/features/device/asset-status/public';

/**
 * Each title is at once the text in the menu and the key under which its picture and handler are
 * found, so a renamed one must change there too.
 */
export type SensorAction =
  | 'Attach Device'
  | 'Replace Device'
  | 'Trend Chart'
  | 'Dashboard'
  | 'Data'
  | 'Settings'
  | 'Activity'
  | 'Vibration Analysis'
  | 'Delete';

interface OfferedAction {
  title: SensorAction;
  disabled?: boolean;
}

export const sensorActions = (provisioningStatus: string | undefined, canDelete: boolean): OfferedAction[] => {
  // An undefined status doesn't count as new, so Delete stays disabled for it.
  const isNew = provisioningStatus === 'NEVER-PROVISIONED';
  const linkType = getProvisionLinkType(provisioningStatus);
  const always: OfferedAction[] = [
    { title: 'Trend Chart' },
    { title: 'Dashboard' },
    { title: 'Data' },
    { title: 'Settings' },
    { title: 'Activity' },
    { title: 'Vibration Analysis', disabled: isNew },
    { title: 'Delete', disabled: !isNew || !canDelete },
  ];
  // Without a link type, as for 'PROVISIONED', there is nothing to attach or replace and the menu
  // begins with 'Trend Chart'. 'PROV-FAILED' puts 'Replace Device' first, 'DE-PROVISIONED' 'Attach
  // Device'.
  if (linkType === undefined) return always;
  return [{ title: linkType === ProvisionLinkType.ATTACH_DEVICE ? 'Attach Device' : 'Replace Device' }, ...always];
};
