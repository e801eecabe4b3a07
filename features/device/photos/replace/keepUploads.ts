// What a sensor's settings send is stored first, like every other capture: the line may be bad, and the app may end.
import { bindAccount, ownAccount, takeBoundTurns } from '@/framework/offline/account';
import { insertDevice, unknownSerialNumber } from '@/framework/offline/devices';
import { deletePhotos, getPhotos } from '@/framework/offline/photos';
import { storePictures } from '../offlinePhotos';
import type { PhotoUpload } from '../replaceRequest';
import type { ReplacePhotoRequest } from './actions';

interface SentRow {
  dbType: string;
  key: number;
  /** Another one's rows have the same keys. */
  account: string;
}

/** The rows of photos that were sent since the app began, by their names in the cloud. */
const rows = new Map<string, SentRow>();

/** Nothing when another photo has taken the row since. */
const rowOf = async (
  names: readonly string[],
  { slug, deviceId }: ReplacePhotoRequest,
): Promise<string | undefined> => {
  const asOwner = bindAccount();
  const account = await ownAccount();
  const row = names.map(name => rows.get(name)).find(sent => sent?.account === account);
  if (!row) return undefined;
  const [saved] = await asOwner(() => getPhotos({ deviceId, slug, type: row.dbType }));
  return saved?.dbPhotoTypeWithKey[row.dbType] === row.key ? row.dbType : undefined;
};

const keep = async (upload: PhotoUpload, request: ReplacePhotoRequest): Promise<PhotoUpload> => {
  const { slug, deviceId } = request;
  const asOwner = bindAccount();
  const { photoTypeWithIndex, uri, meta, replaces } = upload;
  const dbPhotoType = (await rowOf(replaces, request)) ?? upload.dbPhotoType;
  const photoDetails = { locallySelectedUri: uri, dbPhotoType, toBeDeletedImageNames: [meta.name, ...replaces] };
  const changes = [{ photoTypeWithIndex, photoDetails }];
  const [stored] = await asOwner(() => storePictures(changes, { slug, deviceId }, { status: 'SENDING' }));
  // A photo that waits already, and that the user sends himself.
  if (!stored) return upload;
  rows.set(meta.name, { ...stored, account: await asOwner(ownAccount) });
  return { ...upload, dbPhotoKey: stored.key };
};

const keepAll = async (request: ReplacePhotoRequest): Promise<ReplacePhotoRequest> => {
  const asOwner = bindAccount();
  const { slug, deviceId, uploadDeletePhotoData } = request;
  const { uploads, deletions } = uploadDeletePhotoData;
  const removed = await rowOf(deletions, request);
  if (removed) await asOwner(() => deletePhotos(deviceId, slug, removed));
  if (uploads.length > 0) await asOwner(() => insertDevice(deviceId, unknownSerialNumber, '', slug, 'HIGH'));
  const kept: PhotoUpload[] = [];
  for (const upload of uploads) kept.push(await asOwner(() => keep(upload, request)));
  return { ...request, isKept: true, uploadDeletePhotoData: { uploads: kept, deletions } };
};

/** One after another: the removal of one photo would take away the sensor's row that the next one is about to need. */
const inTurn = takeBoundTurns();

/** The same request, by which its photos are known on the phone. */
export const keepUploads = (request: ReplacePhotoRequest): Promise<ReplacePhotoRequest> =>
  inTurn(() => keepAll(request));
