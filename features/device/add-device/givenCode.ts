// The sensor that was given its one-time code last. It sets itself up with it, also when the link goes before it has
// answered. Installers then like to start the app anew, so the phone remembers it.
import { keyLastGivenCode } from '@/core/config/storageKeys';
import session from '@/core/utils/sessionStore';
import { describeError } from '@/core/logging/describeError';
import { keyValue } from '@/core/phone/keyValue';
import type { D2MResponse } from '@/framework/ble/public';

export interface GivenCode {
  serialNumber: string;
  /** The device that the sensor is for. */
  deviceId: number;
  orgUUID: string;
}

type NotedCode = GivenCode & { givenAtMs: number };

/** Whoever connects it again on another day has picked the old unit instead of a new one. */
const validMs = 60 * 60_000;

const ifFresh = (given: NotedCode | undefined) => (given && Date.now() - given.givenAtMs < validMs ? given : undefined);

const warn = (error: unknown) => console.warn('The last set-up could not be remembered:', describeError(error));

export const noteGivenCode = ({ serialNumber, deviceId, orgUUID }: GivenCode): void => {
  const noted: NotedCode = { serialNumber, deviceId, orgUUID, givenAtMs: Date.now() };
  session.setItem(keyLastGivenCode, noted);
  keyValue.setItem(keyLastGivenCode, JSON.stringify(noted)).catch(warn);
};

export const forgetGivenCode = (): void => {
  session.removeItem(keyLastGivenCode);
  keyValue.removeItem(keyLastGivenCode).catch(warn);
};

const readNoted = async (): Promise<NotedCode | undefined> => {
  try {
    const kept = await keyValue.getItem(keyLastGivenCode);
    return kept === null ? undefined : (JSON.parse(kept) as NotedCode);
  } catch (error) {
    warn(error);
    return session.getItem<NotedCode>(keyLastGivenCode);
  }
};

/** Whether the last try of this run may have set up a sensor for this device, whatever it was told to have ended with. */
export const isCodeGivenFor = (deviceId: number): boolean =>
  ifFresh(session.getItem<NotedCode>(keyLastGivenCode))?.deviceId === deviceId;

/** The code of a sensor that is at work by now, if it was given it for this very device. */
export const findGivenCode = async (
  { serial_no, device_id, org_uuid }: D2MResponse,
  softDeviceId: number | undefined,
): Promise<GivenCode | undefined> => {
  const given = ifFresh(await readNoted());
  if (!given || softDeviceId !== given.deviceId || Number(device_id) !== given.deviceId) return undefined;
  return serial_no === given.serialNumber && org_uuid === given.orgUUID ? given : undefined;
};
