export interface AppSettings {
  /** The app's page in the phone's settings. */
  openAppSettings(): Promise<void>;
}
