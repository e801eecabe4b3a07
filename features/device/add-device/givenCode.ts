// The sensor that was given its one-time code last. It sets itself up with it, also when the link goes before it has
// answered.
import { keyLastGivenCode } from '@/core/config/storageKeys';
import session from '@/core/feedback/sessionStore';
import type { D2MResponse } from '@/framework/ble/public';

export interface GivenCode {
  serialNumber: string;
  /** The device that the sensor is for. */
  deviceId: number;
  orgUUID: string;
}

/** Whoever connects it again on another day has picked the old unit instead of a new one. */
const validMs = 60 * 60_000;

export const noteGivenCode = ({ serialNumber, deviceId, orgUUID }: GivenCode): void =>
  session.setItem(keyLastGivenCode, { serialNumber, deviceId, orgUUID, givenAtMs: Date.now() });

export const forgetGivenCode = (): void => session.removeItem(keyLastGivenCode);

const readFresh = () => {
  const given = session.getItem<GivenCode & { givenAtMs: number }>(keyLastGivenCode);
  return given && Date.now() - given.givenAtMs < validMs ? given : undefined;
};

/** Whether the last try may have set up a sensor for this device, whatever it was told to have ended with. */
export const isCodeGivenFor = (deviceId: number): boolean => readFresh()?.deviceId === deviceId;

/** The code of a sensor that is at work by now, if it was given it for this very device. */
export const findGivenCode = (
  { serial_no, device_id, org_uuid }: D2MResponse,
  softDeviceId: number | undefined,
): GivenCode | undefined => {
  const given = readFresh();
  if (!given || softDeviceId !== given.deviceId || Number(device_id) !== given.deviceId) return undefined;
  return serial_no === given.serialNumber && org_uuid === given.orgUUID ? given : undefined;
};
