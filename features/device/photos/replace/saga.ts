import { call, put, takeEvery } from 'typed-redux-saga';
import { holdMediaCache } from '@/core/documents/files';
import { REPLACE_PHOTO_PROCESS_ID } from '@/core/feedback/processIds';
import { removeProgressFor, showProgressFor } from '@/core/feedback/progress';
import { safeSaga } from '@/core/sagas/safeSaga';
import { toast } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { releasePhotos } from '@/framework/offline/photoUploads';
import { photosWait, ReplacePhotoHandlerActions as Actions, type ReplacePhotoRequest } from './actions';
import { keepUploads } from './keepUploads';
import { replacePhotos } from './replacePhotos';

let running = 0;

const keptOr = (request: ReplacePhotoRequest) =>
  keepUploads(request).catch((error: unknown) => {
    VTBugsnag.notify('Photos of the settings are sent without being stored', error);
    return request;
  });

/** The cloud has the photo, and the user need not know that it still has the old one, too. */
const hasArrived = (outcome: string) => ['COMPLETED', 'ARRIVED', 'unremoved'].includes(outcome);

/** Whatever ends the upload, the queue goes on with what is left of it. */
function* sendOrLeave(request: ReplacePhotoRequest) {
  const kept = yield* call(keptOr, request);
  const keys = kept.uploadDeletePhotoData.uploads.flatMap(({ dbPhotoKey }) => dbPhotoKey ?? []);
  try {
    const outcomes = yield* replacePhotos(kept);
    return kept.isKept ? outcomes : [];
  } finally {
    yield* call(releasePhotos, keys);
  }
}

/** Several changes share one progress bar, which goes when the last of them is done. */
function* replaceForUser({ payload }: ReturnType<typeof Actions.handleUploadAndReplacePhoto>) {
  const releaseCache = holdMediaCache();
  running += 1;
  try {
    yield* put(showProgressFor(REPLACE_PHOTO_PROCESS_ID));
    const outcomes = yield* sendOrLeave(payload);
    if (outcomes.every(outcome => outcome === 'COMPLETED')) return;
    const message = 'It waits on this phone, and is sent as soon as the cloud takes it.';
    if (!outcomes.every(hasArrived)) yield* put(toast({ title: 'Photo not uploaded yet', message, kind: 'info' }));
    yield* put(photosWait());
  } finally {
    releaseCache();
    running -= 1;
    if (running === 0) yield* put(removeProgressFor(REPLACE_PHOTO_PROCESS_ID));
  }
}

export function* watchHandleAndReplacePhotoSagas() {
  yield* takeEvery(Actions.handleUploadAndReplacePhoto.type, safeSaga(replaceForUser));
}
