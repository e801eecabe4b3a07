/**
 * Ids by which tests find the buttons on the sensor's map.
 */
const prefix = 'FEATURES/DEVICE/DEVICE_DETAILS/COMPONENTS/LOCATION';

export const locationTestIds = {
  BTN_CANCEL: `${prefix}/BTN_CANCEL`,
  BTN_CONFIRM: `${prefix}/BTN_CONFIRM`,
  BTN_CLOSE_GUIDE: `${prefix}/BTN_CLOSE_GUIDE`,
} as const;
