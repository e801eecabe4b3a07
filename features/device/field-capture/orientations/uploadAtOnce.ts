// For a sensor that is being set up, which waits for its orientation.
import { call, put } from 'typed-redux-saga';
import { isSilence } from '@/core/http';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { deleteOrientation, insertDeviceOrientation } from '@/framework/offline/orientations';
import { passedOver } from '../passedOver';
import { OrientationUploadHandlerActions as Actions } from './actions';
import { type OrientationUpload, uploadOrientation } from './uploadOrientation';

/** The queue leaves it alone meanwhile. A phone that can't keep it can still send it. */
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

/** One that fails is sent again later: nobody needs to hear of it. */
export function* uploadOrientationAtOnce(upload: OrientationUpload) {
  const key = yield* call(keep, upload);
  let isRefused = false;
  yield* put(Actions.uploadOfflineOrientationInProgress());
  try {
    yield* call(uploadOrientation, upload);
    if (key !== undefined) yield* call(deleteOrientation, key);
  } catch (error) {
    VTBugsnag.notify('Error in uploading offline stored orientation data: ', error);
    isRefused = !isSilence(error);
  } finally {
    // Also when the set-up has ended meanwhile.
    if (key !== undefined && !isRefused) passedOver.orientations.delete(key);
    yield* put(Actions.uploadOfflineOrientationDone(upload.slug, upload.deviceId));
    yield* put(Actions.uploadOfflineOrientation());
  }
}
