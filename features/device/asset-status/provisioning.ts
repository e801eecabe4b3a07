// What a provisioning status means to the user: words, a colour, and what a press on the sensor starts.
import { Colors } from '@/components/theme/Colors';
import { ProvisionLinkType } from '@/core/records/provisionLink';

interface Meaning {
  text: string;
  color?: string;
  linkType?: ProvisionLinkType;
}

const { ATTACH_DEVICE, REPLACE_DEVICE } = ProvisionLinkType;

const meanings = new Map<string | undefined, Meaning>([
  ['PROVISIONED', { text: '' }],
  ['DE-PROVISIONED', { text: 'Deprovisioned', color: Colors.warning, linkType: ATTACH_DEVICE }],
  ['NEVER-PROVISIONED', { text: 'Never Provisioned', color: Colors.warning, linkType: ATTACH_DEVICE }],
  ['PROV-SERIAL-NUMBER-ATTACHED', { text: 'Never Provisioned', color: Colors.warning, linkType: REPLACE_DEVICE }],
  ['PROV-IN-PROGRESS', { text: 'In Process', color: Colors.warning, linkType: REPLACE_DEVICE }],
  ['PROV-CERTS-GENERATED', { text: 'In Process', color: Colors.warning, linkType: REPLACE_DEVICE }],
  ['PROV-FAILED', { text: 'Provisioning Failed', color: Colors.error, linkType: REPLACE_DEVICE }],
  ['PROV-INITIATED', { text: 'Provisioning Initiated', color: Colors.success, linkType: REPLACE_DEVICE }],
]);

export const getDeviceStatusTextAndColor = (status?: string): { text: string; color?: string } => {
  const { text, color } = meanings.get(status) ?? { text: 'Unknown Status', color: Colors.borderGrey };
  return { text, color };
};

/** How a unit gets to this sensor in the field; none for a sensor that has one at work. */
export const getProvisionLinkType = (status?: string): ProvisionLinkType | undefined => meanings.get(status)?.linkType;
