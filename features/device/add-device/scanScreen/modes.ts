// The jobs of the one screen, as whoever opens it says.
import type { ScanDeviceProvParams } from '../routes';
import { ProvisionLinkType } from '@/core/records/provisionLink';

const { ATTACH_DEVICE, REPLACE_DEVICE, WIFI_REPROVISION } = ProvisionLinkType;

const titles: Partial<Record<ProvisionLinkType, string>> = {
  [ATTACH_DEVICE]: 'Attach Device',
  [REPLACE_DEVICE]: 'Replace Unit',
  [WIFI_REPROVISION]: 'Wi-Fi Reprovisioning',
};

export const getTitle = ({ provisionLinkType, isOfflinePhotoSync }: ScanDeviceProvParams): string => {
  const title = provisionLinkType === undefined ? undefined : titles[provisionLinkType];
  return title ?? (isOfflinePhotoSync ? 'Add / Replace Photos' : 'New Device');
};

type RunningLinkType = ProvisionLinkType.ATTACH_DEVICE | ProvisionLinkType.REPLACE_DEVICE;

/** Whether the screen can start this kind of set-up. No screen starts the other kinds. */
export const isAttachOrReplace = (linkType?: ProvisionLinkType): linkType is RunningLinkType =>
  linkType === ATTACH_DEVICE || linkType === REPLACE_DEVICE;

/** Titles of the step in which the cloud and the sensor do their work. */
const progressTitles: Record<RunningLinkType, string> = {
  [ATTACH_DEVICE]: 'Attaching sensor to cloud endpoint',
  [REPLACE_DEVICE]: 'Replacing sensor',
};

export const progressTitleFor = (linkType?: ProvisionLinkType, serialNumber?: string): string => {
  if (!isAttachOrReplace(linkType)) return '';
  return serialNumber ? `${progressTitles[linkType]}\nS/N: ${serialNumber}` : progressTitles[linkType];
};
