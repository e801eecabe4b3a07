// Names and housekeeping of the app's own files.
import { VTBugsnag } from '@/core/logging/bugsnag';
import { files } from '@/core/phone/files';

const noNames = ['', '.', '..'];

/**
 * The last part of a path, so that a name from outside can't lead to another folder; "" when nothing usable is left.
 */
export const withoutFolders = (name: string): string => {
  const last = name.split(/[/\\]/).pop()!;
  return noNames.includes(last) ? '' : last;
};

/** The name without blanks and folders. */
export const sanitizeFileName = (name: string): string => withoutFolders(name.replaceAll(' ', ''));

/** Splits before the last ".". */
export const splitExtension = (name: string): [base: string, extension: string] => {
  const dot = name.lastIndexOf('.');
  return dot < 0 ? [name, ''] : [name.slice(0, dot), name.slice(dot)];
};

/** The first free name of "report.pdf", "report (1).pdf", "report (2).pdf"... */
export async function generateUniqueFileName(folder: string, base: string, extension: string): Promise<string> {
  const taken = new Set(await files.list(folder));
  let name = base + extension;
  for (let n = 1; taken.has(name); n++) name = `${base} (${n})${extension}`;
  return name;
}

export async function deleteFile(path: string): Promise<void> {
  try {
    await files.remove(path);
    console.info('CSV file delete success!');
  } catch (error) {
    VTBugsnag.notify('Error in deleteFile', error);
  }
}

const matches = (name: string, prefixes: readonly string[], extensions: readonly string[]): boolean => {
  const [base, extension] = splitExtension(name);
  const isPrefixed = prefixes.length === 0 || prefixes.some(prefix => base.startsWith(prefix));
  return isPrefixed && (extensions.length === 0 || (extension !== '' && extensions.includes(extension.slice(1))));
};

export async function clearAppCache(
  prefixes: readonly string[] = [],
  extensions: readonly string[] = [],
  folder = files.folders.caches,
): Promise<void> {
  try {
    const names = await files.list(folder);
    if (names.length === 0) {
      console.info('No cache files to clear');
      return;
    }
    const paths = names.filter(name => matches(name, prefixes, extensions)).map(name => folder + name);
    await Promise.all(paths.map(path => files.remove(path)));
    console.info(
      paths.length === 0
        ? 'No matching cache files to clear'
        : `Cleared cache files successfully: ${JSON.stringify(paths)}`,
    );
  } catch (error) {
    VTBugsnag.notify('Error accessing cache directory:', error);
  }
}

const mediaExtensions = ['jpg', 'jpeg', 'png', 'pdf'];

const readers = new Set<Promise<void>>();

/**
 * Keeps the media cache and the pictures from being cleared until the returned function is called: one of them may be the
 * only copy of a capture.
 */
export const holdMediaCache = (): (() => void) => {
  let release = (): void => undefined;
  const isRead = new Promise<void>(resolve => (release = resolve));
  readers.add(isRead);
  return () => {
    readers.delete(isRead);
    release();
  };
};

/** Removes the pictures and papers that closed screens leave behind, once nobody needs them any more. */
export const clearAppMediaCache = async (): Promise<void> => {
  while (readers.size > 0) await Promise.all(readers);
  for (const folder of [files.folders.caches, files.folders.pictures]) await clearAppCache([], mediaExtensions, folder);
};

/** The file's bytes as a body that a request can send; fails when the file is gone. */
export const uriToBlob = (uri: string): Promise<Blob> => files.readBlob(uri);
