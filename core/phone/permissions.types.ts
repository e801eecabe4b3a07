/** "bluetooth" is iOS's one; Android 12 and later ask for scanning and connecting apart. */
export type PermissionName = 'camera' | 'photos' | 'location' | 'bluetooth' | 'bluetoothScan' | 'bluetoothConnect';

/**
 * "undetermined": not asked yet; "blocked": refused for good, only the phone's settings help; "approximate": Android
 * tells only the region of the phone, and lets it find no sensors.
 */
export type PermissionState = 'granted' | 'approximate' | 'denied' | 'undetermined' | 'blocked' | 'unavailable';

/** Android shows it to users who refused before. */
export interface PermissionRationale {
  title: string;
  message: string;
  buttonNeutral?: string;
  buttonNegative?: string;
  buttonPositive: string;
}

export interface Permissions {
  readPermission(name: PermissionName): Promise<PermissionState>;
  askPermission(name: PermissionName, rationale?: PermissionRationale): Promise<PermissionState>;
}
