/** What the user is about to do with a sensor. */
export type BLEPurpose =
  | 'provisioning'
  | 'retake_photos'
  | 'live_mode'
  | 'test_mode'
  | 'reboot'
  | 'modem_ota'
  | 'battery_replace';

/**
 * Each ending completes 'Press the blue button to', so it starts with a verb. A purpose without an
 * entry, here retake_photos, gets the general ending 'connect to the device'.
 */
const endings: Partial<Record<BLEPurpose, string>> = {
  provisioning: 'start installation',
  live_mode: 'view live mode',
  test_mode: 'view test mode',
  reboot: 'reboot the device',
  modem_ota: 'perform modem OTA',
  battery_replace: 'log battery replacement',
};

export const hintTextFor = (purpose: BLEPurpose): string =>
  `Press the blue button to ${endings[purpose] ?? 'connect to the device'}`;
