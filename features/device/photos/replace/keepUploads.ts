// What a sensor's settings send is stored first, like every other capture: the line may be bad, and the app may end.
import { insertDevice } from '@/framework/offline/devices';
import { deletePhotos } from '@/framework/offline/photos';
import { storePictures } from '../offlinePhotos';
import type { PhotoUpload } from '../replaceRequest';
import type { ReplacePhotoRequest } from './actions';

/** The rows of photos that were sent since the app began, by their names in the cloud. */
const rows = new Map<string, string>();

const rowOf = (names: readonly string[]): string | undefined => names.map(name => rows.get(name)).find(Boolean);

const keep = async (upload: PhotoUpload, { slug, deviceId }: ReplacePhotoRequest): Promise<PhotoUpload> => {
  const { photoTypeWithIndex, uri, meta, replaces } = upload;
  const dbPhotoType = rowOf(replaces) ?? upload.dbPhotoType;
  const photoDetails = { locallySelectedUri: uri, dbPhotoType, toBeDeletedImageNames: [meta.name, ...replaces] };
  const [stored] = await storePictures([{ photoTypeWithIndex, photoDetails }], { slug, deviceId }, 'SENDING');
  // A photo that waits already, and that the user sends himself.
  if (!stored) return upload;
  rows.set(meta.name, stored.dbType);
  return { ...upload, dbPhotoKey: stored.key };
};

/** The same request, by which its photos are known on the phone. */
export const keepUploads = async (request: ReplacePhotoRequest): Promise<ReplacePhotoRequest> => {
  const { slug, deviceId, uploadDeletePhotoData } = request;
  const { uploads, deletions } = uploadDeletePhotoData;
  const removed = rowOf(deletions);
  if (removed) await deletePhotos(deviceId, slug, removed);
  if (uploads.length > 0) await insertDevice(deviceId, 'unknown', '', slug, 'HIGH');
  const kept: PhotoUpload[] = [];
  for (const upload of uploads) kept.push(await keep(upload, request));
  return { ...request, isKept: true, uploadDeletePhotoData: { uploads: kept, deletions } };
};
