// Enumerations that several features share. Numeric ones also give the name of a number.
export enum ChartType {
  HISTORICAL = 1,
  LIVE,
}

export enum DomainType {
  TIME = 1,
  FREQUENCY,
}

export enum LogLevels {
  NONE,
  ERROR,
  WARN,
  INFO,
  DEBUG,
  ALL,
}

export enum RedirectionMode {
  SIGN_IN = 'sign_in',
  ACCEPT_INVITE = 'accept_invite',
}

export enum AlarmsExportType {
  EMAIL = 1,
  DOWNLOAD,
}

export enum SIMSlotType {
  SIM1 = 1,
  SIM2,
}

/** Where the vibration analysis was opened from. */
export enum VANavigationSource {
  ALARM,
  DEVICE_DETAILS,
  LIVE_MODE,
  DEEP_LINK,
  POWERTRAIN,
  UNKNOWN,
}

/** What a push is about; senders differ in case, so compare without regard to it. */
export enum PushNotificationFeatures {
  ALARM = 'Alarm',
  DEVICE = 'Device',
}

export enum PTImageType {
  IMGDEVICE = 'Device Images',
  IMG2D = '2D Image',
}
