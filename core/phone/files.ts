import { download } from '@/core/api/download';
import { openBlobTable } from './blobTable';
import type { FileStore } from './files.types';

export type { FileFolders, FileStore } from './files.types';

const table = openBlobTable('files');

const isOwnPath = (path: string): boolean => path.startsWith('/');

const read = async (path: string): Promise<Blob> => {
  const blob = isOwnPath(path) ? await table.get(path) : await (await fetch(path)).blob();
  if (!blob) throw new Error('File not found');
  return blob;
};

const inFolder = (folder: string) => (folder.endsWith('/') ? folder : `${folder}/`);

/** Keeps one object address for each file: every new one would hold the bytes in memory again. */
const addresses = new Map<string, string>();

const forgetAddress = (path: string): void => {
  const address = addresses.get(path);
  if (address) URL.revokeObjectURL(address);
  addresses.delete(path);
};

const write = async (path: string, blob: Blob): Promise<void> => {
  forgetAddress(path);
  await table.put(path, blob);
};

const types: Record<string, string> = {
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  png: 'image/png',
  pdf: 'application/pdf',
  csv: 'text/csv',
};

const typeOf = (path: string): string => types[path.slice(path.lastIndexOf('.') + 1).toLowerCase()] ?? '';

export const files: FileStore = {
  folders: {
    documents: '/documents/',
    caches: '/caches/',
    pictures: '/pictures/',
    external: '/external/',
    library: '/documents/',
  },
  exists: async path =>
    isOwnPath(path)
      ? (await table.get(path)) !== undefined
      : read(path).then(
          () => true,
          () => false,
        ),
  size: async path => (isOwnPath(path) ? ((await table.get(path))?.size ?? 0) : (await read(path)).size),
  readText: async path => (await read(path)).text(),
  readBytes: async path => new Uint8Array(await (await read(path)).arrayBuffer()),
  readBlob: read,
  writeText: (path, text) => write(path, new Blob([text], { type: typeOf(path) })),
  writeBytes: (path, bytes) => write(path, new Blob([new Uint8Array(bytes)], { type: typeOf(path) })),
  appendText: async (path, text) => {
    forgetAddress(path);
    await table.append(path, new Blob([text], { type: typeOf(path) }));
  },
  copy: async (from, to) => write(to, await read(from)),
  remove: async path => {
    // Addresses that a picker gave don't belong to the app, which must not remove them.
    if (!isOwnPath(path)) return;
    const inside = (await table.keys()).filter(key => key === path || key.startsWith(inFolder(path)));
    await Promise.all(inside.map(key => table.remove(key)));
    inside.forEach(forgetAddress);
  },
  makeFolder: async () => undefined,
  list: async folder => {
    const start = inFolder(folder);
    const below = (await table.keys())
      .filter(key => key.startsWith(start))
      .map(key => key.slice(start.length).split('/')[0]!);
    return [...new Set(below)];
  },
  download: async (url, path) => {
    const { status, type, bytes } = await download(url);
    if (status === 200) await write(path, new Blob([bytes], { type }));
    return { status };
  },
  freeRoom: () => Infinity,
  viewUri: async path => {
    if (!isOwnPath(path)) return path;
    const known = addresses.get(path);
    if (known) return known;
    const address = URL.createObjectURL(await read(path));
    addresses.set(path, address);
    return address;
  },
};
