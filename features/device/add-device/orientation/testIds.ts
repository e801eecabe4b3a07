const screen = 'FEATURES/DEVICE/ADD_DEVICE/DEVICE_ORIENTATION';

export const DeviceOrientationTestIDs = {
  MACHINE_TYPE: `${screen}/MACHINE_TYPE`,
  ORIENTATION_VIEWER: `${screen}/ORIENTATION_VIEWER`,
  BTN_NEXT: `${screen}/BTN_NEXT`,
  BTN_BACK: `${screen}/BTN_BACK`,
} as const;
