// Files of the app. A path is one of the folders below plus a name; every reader also takes an address
// that a picker gave (file:, content:, blob:, data:).
export interface FileFolders {
  documents: string;
  /** Phones that run short of room empty it, also while the app's own camera is open. */
  caches: string;
  /** Pictures that a screen still works with. */
  pictures: string;
  /** Android: the app's external files folder, from which mails may attach; iOS: the caches folder */
  external: string;
  /** iOS: out of the user's sight, in Library; elsewhere the documents folder */
  library: string;
}

export interface FileStore {
  /** each ends in "/" */
  readonly folders: FileFolders;
  exists(path: string): Promise<boolean>;
  /** bytes; 0 for a missing file */
  size(path: string): Promise<number>;
  readText(path: string): Promise<string>;
  readBytes(path: string): Promise<Uint8Array>;
  readBlob(path: string): Promise<Blob>;
  writeText(path: string, text: string): Promise<void>;
  writeBytes(path: string, bytes: Uint8Array): Promise<void>;
  appendText(path: string, text: string): Promise<void>;
  /** replaces a file that is already there */
  copy(from: string, to: string): Promise<void>;
  /** a file, or a folder with all that is in it; a missing one is no failure */
  remove(path: string): Promise<void>;
  makeFolder(path: string): Promise<void>;
  /** names in the folder, one level */
  list(folder: string): Promise<string[]>;
  /** fetches without a bearer; anything but status 200 leaves no file */
  download(url: string, path: string): Promise<{ status: number }>;
  /** bytes that still fit on the phone; browsers don't tell */
  freeRoom(): number;
  /** an address that picture views and web views can load */
  viewUri(path: string): Promise<string>;
}
