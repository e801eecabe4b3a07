import { Platform } from 'react-native';
import { Directory, File, Paths } from 'expo-file-system';
import { download } from '@/core/api/download';
import type { FileStore } from './files.types';

export type { FileFolders, FileStore } from './files.types';

const isAddress = (path: string): boolean => /^[a-z][a-z0-9+.-]*:/i.test(path);

const encodePath = (path: string): string => `file://${path.split('/').map(encodeURIComponent).join('/')}`;

/** Blanks, letters beyond ASCII and lone "%" show that a file address was decoded on its way. */
const isDecoded = (address: string): boolean => /[^\x21-\x7e]|%(?![0-9a-f]{2})/i.test(address);

const toUri = (path: string): string => {
  if (!isAddress(path)) return encodePath(path);
  return path.startsWith('file://') && isDecoded(path) ? encodePath(path.slice('file://'.length)) : path;
};

const toPath = (uri: string): string => {
  const path = decodeURIComponent(uri.replace(/^file:\/\//, ''));
  return path.endsWith('/') ? path : `${path}/`;
};

const file = (path: string): File => new File(toUri(path));

const withParent = (path: string): File => {
  const target = file(path);
  if (!target.parentDirectory.exists) target.parentDirectory.create({ intermediates: true, idempotent: true });
  return target;
};

const documents = toPath(Paths.document.uri);
const caches = toPath(Paths.cache.uri);
const isIos = Platform.OS === 'ios';
// Of the iOS Library the file system hands out only this part for writing.
const library = isIos ? documents.replace(/Documents\/$/, 'Library/Application Support/') : documents;

// The toolkit's request client is the one that reads file: and content: addresses as a blob it can upload.
const readBlob = (path: string): Promise<Blob> =>
  new Promise((resolve, reject) => {
    if (toUri(path).startsWith('file:') && !file(path).exists) throw new Error('File not found');
    const request = new XMLHttpRequest();
    request.onload = () => (request.response ? resolve(request.response as Blob) : reject(new Error('File not found')));
    request.onerror = () => reject(new Error('File not found'));
    request.responseType = 'blob';
    request.open('GET', toUri(path));
    request.send();
  });

export const files: FileStore = {
  folders: { documents, caches, pictures: `${library}pictures/`, external: caches, library },
  exists: async path => file(path).exists || new Directory(toUri(path)).exists,
  size: async path => file(path).size ?? 0,
  readText: path => file(path).text(),
  readBytes: path => file(path).bytes(),
  readBlob,
  writeText: async (path, text) => withParent(path).write(text),
  writeBytes: async (path, bytes) => withParent(path).write(bytes),
  appendText: async (path, text) => withParent(path).write(text, { append: true }),
  copy: async (from, to) => {
    const target = withParent(to);
    if (file(from).uri === target.uri) return;
    // The phone clears the place before it fills it: if it is full or the app ends, what lay there would be gone.
    const whole = file(`${to}.part`);
    try {
      await file(from).copy(whole, { overwrite: true });
      await whole.move(target, { overwrite: true });
    } catch (error) {
      if (whole.exists) whole.delete();
      throw error;
    }
  },
  remove: async path => {
    const target = [file(path), new Directory(toUri(path))].find(({ exists }) => exists);
    target?.delete();
  },
  makeFolder: async path => new Directory(toUri(path)).create({ intermediates: true, idempotent: true }),
  list: async folder => {
    const directory = new Directory(toUri(folder));
    return directory.exists ? directory.list().map(entry => entry.name) : [];
  },
  download: async (url, path) => {
    const target = withParent(path);
    const { status, bytes } = await download(url);
    if (status === 200) await target.write(bytes);
    return { status };
  },
  freeRoom: () => Paths.availableDiskSpace,
  viewUri: async path => toUri(path),
};
