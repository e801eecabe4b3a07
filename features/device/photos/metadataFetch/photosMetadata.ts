// Which photos of a sensor the cloud has.
import { quickTriesMs, type Tries, tryAgain } from '@/core/api/retry';
import { httpGet } from '@/core/api/verbs';
import { reasonOf } from '@/core/sagas/apiErrorToast';
import { question } from '@/core/sagas/cloud';
import { madeBy } from '@/core/sagas/operation';
import { FetchDevicePhotosMetadataActions as Actions, type PhotosMetadataAnswer } from './actions';
import { readPhotosAnswer } from './readAnswer';

interface OneSensor {
  slug: string;
  deviceId: number | string;
}

const tries: Tries = { count: 3, delay: 1000, withinMs: quickTriesMs };

/** A try without an answer must not hold up the photos behind it. */
const readPhotosMetadata = async ({ slug, deviceId }: OneSensor) =>
  readPhotosAnswer(
    await httpGet(`orgs/${slug}/devices/${deviceId}/device_photos_meta`, null, {
      timeoutMs: 30_000,
    }),
    true,
  );

/** For callers that leave the store alone. Those that have a queue of their own ask once. */
export const getPhotosMetadata = (sensor: OneSensor, ownTries = tries) =>
  tryAgain(ownTries, () => readPhotosMetadata(sensor));

type Request = ReturnType<typeof Actions.fetchDevicePhotoMetadata>;

const photos = question({
  asks: Actions.fetchDevicePhotoMetadata,
  answers: madeBy(
    Actions.fetchDevicePhotoMetadataSuccess,
    (answer: PhotosMetadataAnswer, { payload: { slug, deviceId } }: Request) =>
      Actions.fetchDevicePhotoMetadataSuccess(answer, slug, deviceId),
  ),
  fails: madeBy(Actions.fetchDevicePhotoMetadataFailure, (_told: string, { payload: { slug, deviceId } }: Request) =>
    Actions.fetchDevicePhotoMetadataFailure(slug, deviceId),
  ),
  forgets: Actions.resetFetchDevicePhotoMetadata,
  send: ({ payload }) => readPhotosMetadata(payload),
  tries,
  tells: reasonOf,
});

export enum FetchDevicePhotosMetadataStatus {
  INIT,
  FETCHING_DEVICE_PHOTOS,
  READY,
  ERROR,
}

interface FetchDevicePhotosMetadataState {
  status: FetchDevicePhotosMetadataStatus;
  /** Of the sensor that was answered last. */
  devicePhotoData?: {
    slug: string;
    deviceId: number | string;
    fetchDevicePhotoMetadataResponse?: PhotosMetadataAnswer;
  };
}

export const watchFetchDevicePhotosMetadataSagas = photos.watch;
export const fetchDevicePhotosMetadataReducer = photos.slice<FetchDevicePhotosMetadataState>(
  { status: FetchDevicePhotosMetadataStatus.INIT },
  ({ payload }) => ({ devicePhotoData: payload }),
  on =>
    on(Actions.fetchDevicePhotoMetadataFailure, (_, { payload }) => ({
      status: FetchDevicePhotosMetadataStatus.ERROR,
      devicePhotoData: payload,
    })),
);
