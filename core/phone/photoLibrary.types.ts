export interface PhotoLibrary {
  /** Puts a picture file into the phone's gallery. */
  saveToPhotoLibrary(path: string): Promise<void>;
}
