import { put, takeEvery } from 'typed-redux-saga';
import { REPLACE_PHOTO_PROCESS_ID, removeProgressFor, safeSaga, showProgressFor } from '@/core/http';
import { ReplacePhotoHandlerActions as Actions } from './actions';
import { replacePhotos } from './replacePhotos';

let running = 0;

/** Several changes share one progress bar, which goes when the last of them is done. */
function* replaceForUser({ payload }: ReturnType<typeof Actions.handleUploadAndReplacePhoto>) {
  running += 1;
  try {
    yield* put(showProgressFor(REPLACE_PHOTO_PROCESS_ID));
    yield* replacePhotos(payload);
  } finally {
    running -= 1;
    if (running === 0) yield* put(removeProgressFor(REPLACE_PHOTO_PROCESS_ID));
  }
}

export function* watchHandleAndReplacePhotoSagas() {
  yield* takeEvery(Actions.handleUploadAndReplacePhoto.type, safeSaga(replaceForUser));
}
