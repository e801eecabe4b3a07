// For a sensor that is being set up, which waits for its orientation.
import { call, put } from 'typed-redux-saga';
import { isPassing } from '@/core/api/failures';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { deleteOrientation, insertDeviceOrientation } from '@/framework/offline/orientations';
import { passedOver } from '../passedOver';
import { OrientationUploadHandlerActions as Actions } from './actions';
import { type OrientationUpload, uploadOrientation } from './uploadOrientation';

/**
 * Stores the orientation, so that it isn't lost, and keeps the queue from sending it too. If the phone can't store it,
 * it is still sent.
 */
const keep = async ({ deviceId, slug, orientationId }: OrientationUpload): Promise<number | undefined> => {
  try {
    const key = await insertDeviceOrientation(deviceId, slug, orientationId);
    passedOver.orientations.add(key);
    return key;
  } catch (error) {
    VTBugsnag.notify('The orientation could not be kept on the phone', error);
    return undefined;
  }
};

/** Never fails: what could not be sent stays on the phone and is sent again later. */
export function* uploadOrientationAtOnce(upload: OrientationUpload) {
  const key = yield* call(keep, upload);
  let isRefused = false;
  yield* put(Actions.uploadOfflineOrientationInProgress());
  try {
    yield* call(uploadOrientation, { ...upload, orientationKey: key });
    if (key !== undefined) yield* call(deleteOrientation, key);
  } catch (error) {
    VTBugsnag.notify('Error in uploading offline stored orientation data: ', error);
    isRefused = !isPassing(error);
  } finally {
    // In `finally`, since the end of the set-up can cancel this: the queue takes over then.
    if (key !== undefined && !isRefused) passedOver.orientations.delete(key);
    yield* put(Actions.uploadOfflineOrientationDone(upload.slug, upload.deviceId));
    yield* put(Actions.uploadOfflineOrientation());
  }
}
