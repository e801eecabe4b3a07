// The phone's files, known by their decoded paths.
import type { Data, Folders } from '../../types';
import type { Handlers } from '../wire';
import { bytesOf, coded } from './bytes';

interface Copying {
  from: string;
  to: string;
  isOverwriting?: boolean;
  isMoved?: boolean;
}
const FOLDER = 'folder';

/** Addresses may hold signs that nobody has encoded. */
const pathOf = (address: string) =>
  decodeURIComponent(address.replace(/^file:\/\//, '').replace(/%(?![0-9a-f]{2})/gi, '%25')).replace(/\/+$/, '');
const addressOf = (path: string) => `file://${path.split('/').map(encodeURIComponent).join('/')}`;
const parentOf = (path: string) => path.slice(0, path.lastIndexOf('/'));

export const createFiles = (isAndroid: boolean, folders: Folders) => {
  const files = new Map<string, Buffer | typeof FOLDER>();
  const fileAt = (address: string) => {
    const found = files.get(pathOf(address));
    return found === FOLDER ? undefined : found;
  };
  const read = (address: string): Buffer => {
    const bytes = fileAt(address);
    if (!bytes) throw coded(`No such file: ${address}`);
    return bytes;
  };
  const makeFolder = (address: string) => {
    for (let path = pathOf(address); path; path = parentOf(path)) if (!files.has(path)) files.set(path, FOLDER);
  };
  const write = (address: string, bytes: Buffer) => {
    const path = pathOf(address);
    if (files.get(parentOf(path)) !== FOLDER) throw coded(`The folder of ${address} does not exist`);
    files.set(path, bytes);
  };
  const inside = (path: string) => [...files.keys()].filter(known => known.startsWith(`${path}/`));
  const list = (address: string) =>
    inside(pathOf(address))
      .filter(path => parentOf(path) === pathOf(address))
      .map(path => ({ uri: addressOf(path), isDirectory: files.get(path) === FOLDER }));
  // Both systems clear the way first: a file that is copied onto itself is gone.
  const copy = ({ from, to, isOverwriting, isMoved }: Copying) => {
    read(from);
    if (files.has(pathOf(to)) && !isOverwriting)
      throw coded(`${isAndroid ? 'Destination already exists' : 'File exists'}: ${to}`);
    files.delete(pathOf(to));
    write(to, read(from));
    if (isMoved) files.delete(pathOf(from));
  };
  const kindOf = (address: string) => (fileAt(address) ? 'file' : files.has(pathOf(address)) ? 'folder' : 'none');

  Object.values(folders).forEach(makeFolder);
  const handlers: Handlers = {
    'files.address': (address: string) => (/^(file:|\/)/.test(address) ? addressOf(pathOf(address)) : address),
    'files.kind': kindOf,
    'files.size': (address: string) => fileAt(address)?.length ?? null,
    'files.read': (address: string) => read(address).toString('base64'),
    'files.readText': (address: string) => read(address).toString(),
    'files.write': ({ address, data, isAppended }: { address: string; data: Data; isAppended?: boolean }) =>
      write(address, Buffer.concat([(isAppended && fileAt(address)) || Buffer.alloc(0), bytesOf(data)])),
    'files.remove': (address: string) =>
      [pathOf(address), ...inside(pathOf(address))].forEach(path => files.delete(path)),
    'files.makeFolder': makeFolder,
    'files.list': list,
    'files.copy': copy,
  };
  return {
    handlers,
    read,
    write,
    has: (address: string) => Boolean(fileAt(address)),
    paths: () => [...files.keys()].filter(path => files.get(path) !== FOLDER),
  };
};

export type Files = ReturnType<typeof createFiles>;
