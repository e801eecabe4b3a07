import { randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import type { Files } from './files';

const photo = 'phone/world/photo.jpg';

/** Every photo is the same one, in a file of its own. Android answers with an address, iOS with a path. */
export const makeCamera =
  (files: Files, isAndroid: boolean) =>
  ({ folder, from }: { folder: string; from?: string }) => {
    const address = `${folder}${randomUUID()}.jpg`;
    const bytes = from ? files.read(from) : readFileSync(photo);
    files.write(address, bytes);
    return {
      path: isAndroid ? address : decodeURIComponent(address.slice('file://'.length)),
      width: 800,
      height: 600,
      mime: 'image/jpeg',
      size: bytes.length,
      filename: 'IMG 1.jpg',
      modificationDate: '1',
    };
  };
