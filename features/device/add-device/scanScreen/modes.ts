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

export type RunningLinkType = ProvisionLinkType.ATTACH_DEVICE | ProvisionLinkType.REPLACE_DEVICE;

/** The other kinds of set-up have no screen that starts them. */
export const isAttachOrReplace = (linkType?: ProvisionLinkType): linkType is RunningLinkType =>
  linkType === ATTACH_DEVICE || linkType === REPLACE_DEVICE;

interface Words {
  /** While the cloud and the sensor are at it. */
  progress: string;
  /** What was interrupted. */
  activity: string;
}

const words: Record<RunningLinkType, Words> = {
  [ATTACH_DEVICE]: { progress: 'Attaching sensor to cloud endpoint', activity: 'attach' },
  [REPLACE_DEVICE]: { progress: 'Replacing sensor', activity: 'replace' },
};

export const wordsFor = (linkType?: ProvisionLinkType): Words =>
  isAttachOrReplace(linkType) ? words[linkType] : { progress: '', activity: 'provision' };
