// Firmware versions that a modem's update starts from, brings and asks for.
import { removeLeadingZeros } from '@/core/utils/text';

export const FACTORY_MODEM_FIRMWARE_VERSION_1 = 'BG95M3LAR02A03_01.009.01.009';
export const FACTORY_MODEM_FIRMWARE_VERSION_2 = 'BG95M3LAR02A03_01.014.01.014';
export const UPDATED_MODEM_FIRMWARE_VERSION = 'BG95M3LAR02A03_01.200.01.200';
export const MIN_OTA_PRIMARY_MCU_FW_VERSION = '0.82.001';
export const MIN_OTA_SECONDARY_MCU_FW_VERSION = '1.2.3';

/** A semantic version: three numbers, and what makes it a pre-release. */
const pattern =
  /^(0|[1-9]\d*)\.(0|[1-9]\d*)\.(0|[1-9]\d*)(?:-((?:0|[1-9]\d*|\d*[a-zA-Z-][0-9a-zA-Z-]*)(?:\.(?:0|[1-9]\d*|\d*[a-zA-Z-][0-9a-zA-Z-]*))*))?(?:\+[0-9A-Za-z.-]+)?$/;

interface Version {
  numbers: readonly number[];
  preRelease: readonly string[];
}

const parse = (text: string): Version | undefined => {
  const found = pattern.exec(removeLeadingZeros(text));
  return found ? { numbers: found.slice(1, 4).map(Number), preRelease: found[4]?.split('.') ?? [] } : undefined;
};

const isNumber = (part: string) => /^\d+$/.test(part);

/** Compares one part of two pre-releases: numbers come before words, and a missing part before any other. */
const comparePart = (a: string | undefined, b: string | undefined): number => {
  if (a === undefined || b === undefined) return Number(a !== undefined) - Number(b !== undefined);
  if (isNumber(a) && isNumber(b)) return Number(a) - Number(b);
  if (isNumber(a) !== isNumber(b)) return isNumber(a) ? -1 : 1;
  return Number(a > b) - Number(a < b);
};

const compare = (a: Version, b: Version): number => {
  const byNumber = a.numbers.map((number, place) => number - (b.numbers[place] ?? 0)).find(Boolean);
  if (byNumber) return byNumber;
  // A pre-release comes before its release.
  if (a.preRelease.length === 0 || b.preRelease.length === 0) return b.preRelease.length - a.preRelease.length;
  const parts = Math.max(a.preRelease.length, b.preRelease.length);
  const orders = Array.from({ length: parts }, (_, place) => comparePart(a.preRelease[place], b.preRelease[place]));
  return orders.find(Boolean) ?? 0;
};

/** Whether the current version is older than the other one. A version that can't be read doesn't prevent the update. */
export const isFWCompatibleForModemOTA = (currentVersion: string, modemOTAAllowedFWVersion: string): boolean => {
  console.info(`currentVersion: ${currentVersion},\n    modemOTAAllowedFWVersion: ${modemOTAAllowedFWVersion}`);
  const [current, allowed] = [parse(currentVersion), parse(modemOTAAllowedFWVersion)];
  if (!current || !allowed) {
    console.error('A firmware version could not be read');
    return true;
  }
  const isBefore = compare(current, allowed) < 0;
  if (!isBefore) console.info('Current FW version does not support modem OTA');
  return isBefore;
};
