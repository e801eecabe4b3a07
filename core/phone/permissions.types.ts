export type PermissionName = 'camera' | 'photos' | 'location' | 'bluetooth';

/** "undetermined": not asked yet; "blocked": refused for good, only the phone's settings help. */
export type PermissionState = 'granted' | 'denied' | 'undetermined' | 'blocked';

export interface Permissions {
  readPermission(name: PermissionName): Promise<PermissionState>;
  askPermission(name: PermissionName): Promise<PermissionState>;
}
