export interface InstallStatus {
  status: 'downloading' | 'downloaded' | 'other';
  bytesDownloaded: number;
  totalBytesToDownload: number;
}

/** The Android store's own update flow. Elsewhere there is none, and the app leads to the store page. */
export interface AppUpdate {
  startUpdate(kind: 'immediate' | 'flexible'): Promise<void>;
  /** State of a flexible update. */
  listenToInstallStatus(handler: (status: InstallStatus) => void): () => void;
  /** Installs a downloaded update; the app restarts. */
  installUpdate(): void;
}
