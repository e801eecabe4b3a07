// What a set-up is called, by its kind.
import { ProvisionLinkType } from '@/core/records/provisionLink';

const { ATTACH_DEVICE, REPLACE_DEVICE, WIFI_REPROVISION } = ProvisionLinkType;

/**
 * Kinds without an entry count as "Provision": replacing gives "Replace sensor failed", a new
 * device "Provision sensor failed".
 */
const titles: Partial<Record<ProvisionLinkType, string>> = {
  [ATTACH_DEVICE]: 'Attach',
  [REPLACE_DEVICE]: 'Replace',
  [WIFI_REPROVISION]: 'WiFi reprovision',
};

export const defaultFailureTitle = (linkType: ProvisionLinkType): string =>
  `${titles[linkType] ?? 'Provision'} sensor failed`;

/**
 * Lower case, as these stand inside a sentence. A kind without an entry, such as WiFi
 * reprovisioning, reads "while provision device was in progress".
 */
const activities: Partial<Record<ProvisionLinkType, string>> = {
  [ATTACH_DEVICE]: 'attach',
  [REPLACE_DEVICE]: 'replace',
};

export const lostLinkMessage = (linkType: ProvisionLinkType): string =>
  `The device got disconnected while ${activities[linkType] ?? 'provision'} device was in progress.`;
