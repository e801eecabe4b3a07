/** The fields of an asset record that hold an alert level. */
export const AlertKey = {
  /** The level that lists show; a group has only this one. */
  DEFAULT: 'alert_level',
  ASSET: 'asset_alert_level',
  SENSOR: 'sensor_alert_level',
} as const;

export type AlertKey = (typeof AlertKey)[keyof typeof AlertKey];
