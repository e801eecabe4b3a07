// Which units the cloud has heard of, and the codes with which they may come in.
import { randomUUID } from 'node:crypto';
import { assetsOf } from '../assets/data';
import type { Device } from '../assets/records';
import { inWorld } from '../core/world';
import { organisations } from '../organisation/data';

/** Registered by hand; those that sit on a machine are known without. */
export const registered = inWorld(() => new Set<string>());
const codes = inWorld(() => new Map<string, { deviceId: number; serial: string }>());

export function findUnit(serial: string): { slug: string; device: Device } | undefined {
  for (const { slug } of organisations())
    for (const device of assetsOf(slug).devices.values())
      if (device.serial_number === serial && serial !== '') return { slug, device };
  return undefined;
}

const outside = new Set(['NEVER-PROVISIONED', 'DE-PROVISIONED', 'PROV-SERIAL-NUMBER-ATTACHED']);

export const stateOf = (serial: string) => {
  const unit = findUnit(serial);
  return {
    is_registered: registered().has(serial) || unit !== undefined,
    is_provisioned: unit !== undefined && !outside.has(unit.device.provisioning_status),
  };
};

/** An older code of the same device is worth nothing any more. */
export function issueCode(deviceId: number, serial: string): string {
  for (const [code, known] of codes()) if (known.deviceId === deviceId) codes().delete(code);
  const code = randomUUID();
  codes().set(code, { deviceId, serial });
  return code;
}

/** Each code works once. */
export function takeCode(code: string, deviceId: number, serial: string): boolean {
  const known = codes().get(code);
  if (known?.deviceId !== deviceId || known.serial !== serial) return false;
  return codes().delete(code);
}
