// Blobs lie on the native side; the app holds their numbers only.
import { modules } from '../modules';
import { ask } from '../wire';

interface BlobPart {
  blobId: string;
  offset: number;
  size: number;
}
/** By number, in base64. */
export const blobs = new Map<string, string>();

/**
 * Text goes as it is. A piece of a blob goes as the whole blob plus its range, say from 10 with
 * size 5; nothing is cut on this side.
 */
const partOf = ({ type, data }: { type: string; data: string | BlobPart }) =>
  typeof data === 'string' || type === 'string'
    ? { text: data }
    : { base64: blobs.get(data.blobId), from: data.offset, size: data.size };

modules.BlobModule = {
  getConstants: () => ({ BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'app.blobs' }),
  // The joined content is there when this returns, so the app may use the new number at once.
  createFromParts: (parts: Parameters<typeof partOf>[0][], id: string) =>
    void blobs.set(id, ask('join', parts.map(partOf))),
  release: (id: string) => void blobs.delete(id),
};
modules.FileReaderModule = {
  readAsText: ({ blobId }: BlobPart) => Promise.resolve(ask('decode', blobs.get(blobId))),
  // `||` and not `??`, since an empty type has to fall back as well.
  readAsDataURL: ({ blobId, type }: BlobPart & { type?: string }) =>
    Promise.resolve(`data:${type || 'application/octet-stream'};base64,${blobs.get(blobId)}`),
};
