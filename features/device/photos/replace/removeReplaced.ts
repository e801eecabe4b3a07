// A photo counts as sent once those that it replaces are gone from the cloud.
import { call, type SagaGenerator } from 'typed-redux-saga';
import { isPassing } from '@/core/api/failures';
import { describeError } from '@/core/logging/describeError';
import { getPhotosMetadata } from '../metadataFetch/photosMetadata';
import type { PhotoType } from '../photoTypes';
import { removeCloudPhotos } from '../removal/saga';

interface Sensor {
  slug: string;
  deviceId: number | string;
}

/** A photo that the cloud has. */
export interface ArrivedPhoto {
  view: PhotoType;
  /** Unknown once the app was ended since. */
  name?: string;
  /** Also names of earlier tries to send it. */
  replaces: readonly string[];
  dbPhotoKey?: number;
  /** The user may not know of all that it replaces: their list could not be read, or one was still on its way. */
  replacesItsKind?: boolean;
}

/** "ARRIVED": the cloud refuses to remove them; "unremoved": it hasn't judged that. */
export type RemovalOutcome = 'COMPLETED' | 'ARRIVED' | 'unremoved';

function* readNames(sensor: Sensor, view?: PhotoType): SagaGenerator<string[]> {
  const { device_photos_meta: list } = yield* call(getPhotosMetadata, sensor);
  return list.filter(photo => !view || photo.view === view).map(({ name }) => name);
}

/** One request for each name: the cloud refuses a whole request if it doesn't know one of its names. */
function* removeName(sensor: Sensor, name: string): SagaGenerator<void> {
  try {
    yield* removeCloudPhotos({ ...sensor, photoNameList: [name] });
  } catch (error) {
    if (isPassing(error) || (yield* readNames(sensor)).includes(name)) throw error;
  }
}

/** A mandatory photo is the only one of its kind. A newer one is a colleague's. */
function* findOlder(sensor: Sensor, { view, name, replacesItsKind }: ArrivedPhoto): SagaGenerator<string[]> {
  if (!replacesItsKind || view === 'additional_photo') return [];
  const ofKind = yield* readNames(sensor, view);
  // If the new photo isn't among them, nobody can tell which are older.
  return ofKind.slice(0, Math.max(0, name ? ofKind.indexOf(name) : ofKind.length - 1));
}

export function* removeReplaced({ slug, deviceId }: Sensor, photo: ArrivedPhoto): SagaGenerator<RemovalOutcome> {
  const sensor = { slug, deviceId };
  try {
    for (const name of photo.replaces) yield* removeName(sensor, name);
    for (const name of yield* findOlder(sensor, photo)) yield* removeName(sensor, name);
    return 'COMPLETED';
  } catch (error) {
    console.warn('Replaced photos are still in the cloud', describeError(error));
    return isPassing(error) ? 'unremoved' : 'ARRIVED';
  }
}
