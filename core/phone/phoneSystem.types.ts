export interface PhoneSystem {
  os: 'android' | 'ios';
  /** Android 12 and later have permissions of their own for finding and connecting devices nearby. */
  hasNearbyDevicesPermission: boolean;
}

export interface PhoneSystemService {
  readPhoneSystem(): PhoneSystem;
}
