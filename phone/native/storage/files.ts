import { fromBase64, textOrBytes, type Bytes } from '../bytes';
import { phone } from '../engine';
import { expoModules, SharedObject } from '../expoModules';
import { ask } from '../wire';

interface Place {
  uri: string;
}
const addressOf = (place: string | Place): string =>
  ask('files.address', typeof place === 'string' ? place : place.uri);

class FileSystemFile extends SharedObject {
  uri: string;
  constructor(place: string | Place) {
    super();
    this.uri = addressOf(place);
  }
  validatePath() {}
  get exists() {
    return ask('files.kind', this.uri) === 'file';
  }
  get size() {
    return ask('files.size', this.uri);
  }
  create() {
    this.write('');
  }
  delete() {
    ask('files.remove', this.uri);
  }
  write(data: string | Bytes, options?: { append?: boolean }) {
    ask('files.write', { address: this.uri, data: textOrBytes(data), isAppended: options?.append });
  }
  text(): string {
    return ask('files.readText', this.uri);
  }
  textSync() {
    return this.text();
  }
  base64(): string {
    return ask('files.read', this.uri);
  }
  bytes() {
    return fromBase64(this.base64());
  }
  bytesSync() {
    return this.bytes();
  }
  copy(target: Place, options?: { overwrite?: boolean }) {
    ask('files.copy', { from: this.uri, to: target.uri, isOverwriting: options?.overwrite });
  }
  move(target: Place, options?: { overwrite?: boolean }) {
    ask('files.copy', { from: this.uri, to: target.uri, isOverwriting: options?.overwrite, isMoved: true });
    this.uri = target.uri;
  }
}

class FileSystemDirectory extends SharedObject {
  readonly uri: string;
  constructor(place: string | Place) {
    super();
    this.uri = `${addressOf(place)}/`;
  }
  validatePath() {}
  get exists() {
    return ask('files.kind', this.uri) === 'folder';
  }
  create() {
    ask('files.makeFolder', this.uri);
  }
  delete() {
    ask('files.remove', this.uri);
  }
  listAsRecords() {
    return ask('files.list', this.uri);
  }
}

const { documents, caches, bundle } = phone.folders;
expoModules.FileSystem = {
  documentDirectory: documents,
  cacheDirectory: caches,
  bundleDirectory: bundle,
  totalDiskSpace: 1e11,
  availableDiskSpace: 5e10,
  appleSharedContainers: {},
  FileSystemFile,
  FileSystemDirectory,
  // The library builds on these, the app uses none.
  FileSystemUploadTask: class extends SharedObject {},
  FileSystemDownloadTask: class extends SharedObject {},
  FileSystemFileHandle: class extends SharedObject {},
  FileSystemWatcher: class extends SharedObject {},
};
