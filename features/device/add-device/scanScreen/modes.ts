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

/** The other kinds of set-up have no screen that starts them. */
export const isAttachOrReplace = (linkType?: ProvisionLinkType): linkType is RunningLinkType =>
  linkType === ATTACH_DEVICE || linkType === REPLACE_DEVICE;

/** While the cloud and the sensor are at it. */
const progressTitles: Record<RunningLinkType, string> = {
  [ATTACH_DEVICE]: 'Attaching sensor to cloud endpoint',
  [REPLACE_DEVICE]: 'Replacing sensor',
};

export const progressTitleFor = (linkType?: ProvisionLinkType): string =>
  isAttachOrReplace(linkType) ? progressTitles[linkType] : '';
