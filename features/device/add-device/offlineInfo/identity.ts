// Which device a sensor is, and whose. What it says ends up in paths of files and requests, so it is read strictly.
import { keyOfflineOrgList } from '@/core/config/storageKeys';
import { describeError } from '@/core/logging/describeError';
import { keyValue } from '@/core/phone/keyValue';
import { deviceIdOf, serialNumberOf } from '@/core/records/sensorIds';
import type { D2MResponse } from '@/framework/ble/public';

interface OfflineOrg {
  org_uuid: string;
  slug: string;
  name: string;
}

interface SensorIdentity {
  serialNumber: string;
  deviceId: number;
  orgUUID: string;
}

const insufficient = 'Insufficient data received from sensor. Please check firmware and try again.';

/** The identity, or what the user reads instead. */
export const readIdentity = (reply: D2MResponse, featureName: string): SensorIdentity | string => {
  if (reply.prov_state !== 'provisioned')
    return `The connected sensor is not provisioned. ${featureName} requires the sensor to be provisioned.\n\nPlease connect to a provisioned sensor.`;
  const { org_uuid: orgUUID } = reply;
  const [serialNumber, deviceId] = [serialNumberOf(reply.serial_no), deviceIdOf(reply.device_id)];
  return serialNumber && orgUUID && deviceId ? { serialNumber, deviceId, orgUUID } : insufficient;
};

const readOrgs = async (): Promise<OfflineOrg[] | undefined> => {
  try {
    const text = await keyValue.getItem(keyOfflineOrgList);
    if (text) return JSON.parse(text) as OfflineOrg[];
  } catch (error) {
    console.error('Error in retrieving offline org list: ', JSON.stringify(describeError(error)));
  }
  console.warn('OfflineSyncDevInfoValidator: offline Org List is empty!');
  return undefined;
};

/** The organisation, if the user belongs to it, or what the user reads instead. */
export const findOwnOrg = async (orgUUID: string): Promise<OfflineOrg | string> => {
  const orgs = await readOrgs();
  if (!orgs) return "Error retrieving logged in user's orgs.\nPlease login again and retry.";
  return (
    orgs.find(org => org.org_uuid === orgUUID) ??
    'The sensor is not a part of any organizations that the user logged in to.'
  );
};
