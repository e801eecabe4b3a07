// Writes the orientation that was chosen at a machine into the sensor's profile.
import { call, put, takeEvery } from 'typed-redux-saga';
import { safeSaga } from '@/core/http';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { getEditedProfileObj, getMainOrientationNumber, getOrientationIdFromProfile } from '@/core/records/orientation';
import type { DeviceProfileRecord } from '@/core/records/profile';
import { selectState } from '@/core/store';
import { getDeviceDetails, getDeviceProfileByProfileUUID, updateProfile } from '@/features/device/records/public';
import {
  deleteOrientation,
  getOrientation,
  insertDeviceOrientation,
  updateOrientationStatus,
} from '@/framework/offline/orientations';
import { OrientationUploadStatus } from '@/framework/offline/vocabulary';
import { readMostUrgent } from '../readMostUrgent';
import { selectOfflineUploads } from '../selectors';
import {
  OrientationUploadHandlerActions as Actions,
  OrientationUploadHandlerActionTypes as Types,
  type UploadOfflineOrientationProps,
} from './actions';

type Request = ReturnType<typeof Actions.uploadOfflineOrientation>;
type Upload = UploadOfflineOrientationProps & { orientationKey?: number };

const readProfileUuid = async ({ slug, deviceId, immediateUploadProfileDetails: known }: Upload): Promise<string> => {
  const uuid = known?.profileUUID ?? (await getDeviceDetails({ slug, deviceId })).device_profile_uuid;
  if (!uuid) throw new Error('Profile UUID is undefined even after attempting get device details');
  return uuid;
};

const readKnownProfile = async ({ immediateUploadProfileDetails: known }: Upload) => {
  try {
    return await known?.profileDownloadObj;
  } catch (error) {
    VTBugsnag.notify('Failed to yield profileDownloadObj: ', error);
    return undefined;
  }
};

const readProfile = async (upload: Upload, profile_uuid: string): Promise<DeviceProfileRecord> => {
  const profile =
    (await readKnownProfile(upload)) ??
    (await getDeviceProfileByProfileUUID({ slug: upload.slug, profile_uuid, isEdit: true }));
  if (!profile) throw new Error('Profile Object is undefined even after attempting profile download');
  return profile;
};

const uploadOrientation = async (upload: Upload): Promise<void> => {
  const uuid = await readProfileUuid(upload);
  const profile = await readProfile(upload, uuid);
  const isChanged =
    getMainOrientationNumber(getOrientationIdFromProfile(profile)) !== getMainOrientationNumber(upload.orientationId);
  if (!isChanged)
    return console.info('Orientation in the profile is the same as user selected orientation, skipping upload');
  await updateProfile(upload.slug, getEditedProfileObj(profile, upload.orientationId), uuid);
  return console.info('Orientation upload successful!');
};

/** A phone that can't keep it can still send it. */
function* keep(payload: UploadOfflineOrientationProps) {
  const { deviceId, slug, orientationId } = payload;
  try {
    return { ...payload, orientationKey: yield* call(insertDeviceOrientation, deviceId, slug, orientationId) };
  } catch (error) {
    VTBugsnag.notify('The orientation could not be kept on the phone', error);
    return payload;
  }
}

const readQueue = () =>
  readMostUrgent(priority => getOrientation({ status: OrientationUploadStatus.INIT, priority, limit: 1 }));

function* takeNextOfQueue() {
  const [next] = yield* call(readQueue);
  if (!next) {
    console.info('No more offline orientation data to upload!');
    yield* put(Actions.uploadOfflineOrientationReset());
    return undefined;
  }
  const { inProgress } = (yield* selectState(selectOfflineUploads)).orientationUploadHandler;
  if (inProgress) {
    console.warn('Orientation upload queue is already in progress, skipping new upload!');
    return undefined;
  }
  console.info('Uploading offline orientation data from DB: ', `${next.slug}/${next.deviceId} ${next.orientationId}`);
  return next;
}

function* isSent(upload: Upload) {
  try {
    yield* call(uploadOrientation, upload);
    return true;
  } catch (error) {
    VTBugsnag.notify('Error in uploading offline stored orientation data: ', error);
    return false;
  }
}

function* orientationUploadHandlerSaga({ payload }: Request) {
  const upload: Upload | undefined = payload ? yield* keep(payload) : yield* takeNextOfQueue();
  if (!upload) return;
  const { orientationKey, slug, deviceId } = upload;
  yield* put(Actions.uploadOfflineOrientationInProgress());
  const isInCloud = yield* isSent(upload);
  if (orientationKey !== undefined) {
    if (isInCloud) yield* call(deleteOrientation, orientationKey);
    else yield* call(updateOrientationStatus, orientationKey, OrientationUploadStatus.FAILED);
  }
  yield* put(Actions.uploadOfflineOrientationDone(slug, deviceId));
}

/** The queue stays at rest when its table fails, or it would start over for ever; provisioning must go on. */
function* tableFailed(error: unknown, { payload }: Request) {
  VTBugsnag.notify('The table of orientations failed', error);
  if (payload) yield* put(Actions.uploadOfflineOrientationDone(payload.slug, payload.deviceId));
}

export function* watchOrientationUploadHandlerSaga() {
  const upload = safeSaga(orientationUploadHandlerSaga, { onError: tableFailed });
  yield* takeEvery(Types.UPLOAD_OFFLINE_ORIENTATION, upload);
}
