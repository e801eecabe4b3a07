// Notes what became of a photo that waits on the phone.
import { call } from 'typed-redux-saga';
import { forgetRefusedName } from '@/framework/offline/photoNames';
import { updatePhotosStatus } from '@/framework/offline/photoUploads';
import type { FileOutcome } from '../fileUpload/saga';
import type { PhotoUpload } from '../replaceRequest';
import type { ReplacePhotoRequest } from './actions';
import { type ArrivedPhoto, type RemovalOutcome, removeReplaced } from './removeReplaced';

type UploadFailure = Exclude<FileOutcome, 'COMPLETED'> | 'METADATA_UPLOAD_FAILURE';
export type PhotoOutcome = UploadFailure | RemovalOutcome;

/**
 * Only a judgement of the cloud counts as one of its tries. Uploads from the settings only store a success: the queue
 * takes over what they couldn't send.
 */
function* note(request: ReplacePhotoRequest, dbPhotoKey: number | undefined, outcome: PhotoOutcome) {
  if (outcome === 'unjudged' || outcome === 'unremoved') return outcome;
  const isNews = outcome === 'COMPLETED' || !request.isFromDeviceSettings;
  if (dbPhotoKey !== undefined && isNews) yield* call(updatePhotosStatus, [dbPhotoKey], outcome);
  return outcome;
}

/** Only a file that was refused leaves its name in the cloud. */
function* isForgotten(request: ReplacePhotoRequest, { meta }: PhotoUpload, failure: UploadFailure) {
  if (failure !== 'BLOB_UPLOAD_FAILURE') return failure === 'METADATA_UPLOAD_FAILURE';
  return (yield* removeReplaced(request, { view: meta.view, replaces: [meta.name] })) === 'COMPLETED';
}

/** The next try gives the photo another name. If each left one behind, a photo that waits for days would have hundreds. */
export function* settleUnsent(request: ReplacePhotoRequest, upload: PhotoUpload, failure: UploadFailure) {
  const { dbPhotoKey, meta } = upload;
  if (dbPhotoKey !== undefined && (yield* isForgotten(request, upload, failure)))
    yield* call(forgetRefusedName, dbPhotoKey, meta.name);
  return yield* note(request, dbPhotoKey, failure);
}

export function* settleArrived(request: ReplacePhotoRequest, photo: ArrivedPhoto) {
  return yield* note(request, photo.dbPhotoKey, yield* removeReplaced(request, photo));
}
