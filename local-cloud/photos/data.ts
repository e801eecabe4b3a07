// The photos of each sensor, oldest first, and their files.
import { assetsOf } from '../assets/data';
import type { Device } from '../assets/records';
import { invalid } from '../core/errors';
import { filledText, list, numberOr } from '../core/fields';
import { storedFile, storeFile } from '../core/files';
import { signedLink } from '../core/signedLinks';
import { inWorld } from '../core/world';
import { drawMachine } from '../pictures/drawing';
import { serialNumberOf } from '../plant/identity';

type Photo = { name: string; view: string; index: number };

const views = ['overall_machine', 'install', 'name_plate', 'additional_photo'];
/**
 * Holds the lists by sensor id. They are filled on first use by photosOf, so read them through it.
 */
const photos = inWorld(() => new Map<number, Photo[]>());

/**
 * The same key links a photo's entry to its stored file and its signed links. The name alone is
 * enough, which lets shownPhotos pass just that.
 */
const keyOf = (id: number, { name }: Pick<Photo, 'name'>) => `device_photos/${id}/${name}`;

/** Sensors whose ids end in 8 or 9 were never photographed, those in 7 only from afar. */
function sampleViews(id: number): string[] {
  if (id % 10 >= 8) return [];
  if (id % 10 === 7) return views.slice(0, 1);
  // The remainder of 4 sets the number of extra photos: sensor 6 gets the three main views and two
  // more, sensor 12 the three alone.
  return [...views.slice(0, 3), ...Array.from({ length: id % 4 }, () => 'additional_photo')];
}

function makeSamples(id: number): Photo[] {
  return sampleViews(id).map((view, index) => {
    // The position in the name keeps several extra photos apart. index numbers only those:
    // positions 0 to 3 give 0 and position 4 gives 1.
    const photo = { name: `${serialNumberOf(id)}-${id}-${index}-${view}.jpeg`, view, index: Math.max(0, index - 3) };
    // The type follows the bytes, which drawMachine makes as a PNG, not the ending of the name.
    // Adding the position varies the tint from photo to photo.
    storeFile({ key: keyOf(id, photo), type: 'image/png', bytes: drawMachine(id + index) });
    return photo;
  });
}

/** Photos are taken when a sensor gets its first unit. */
function photosOf({ id, provisioning_status: status }: Device): Photo[] {
  // Samples are made only while there is no list at all. An empty list counts as known, so the
  // photos of a sensor do not come back after they were all deleted.
  const known = photos().get(id) ?? (status === 'NEVER-PROVISIONED' ? [] : makeSamples(id));
  photos().set(id, known);
  return known;
}

/** A photo that was only announced is none yet. */
export const shownPhotos = (sensor: Device) =>
  photosOf(sensor)
    .filter(photo => storedFile(keyOf(sensor.id, photo)))
    .map(({ name, view }) => ({ name, view, get_object_url: signedLink('GET', keyOf(sensor.id, { name })) }));

/**
 * Ids without a device are skipped, including the 0 that an empty device_ids parameter turns into.
 * The order of the ids is kept.
 */
export const photosOfMany = (organisation: string, ids: readonly number[]) =>
  ids
    .flatMap(id => assetsOf(organisation).devices.get(id) ?? [])
    .flatMap(sensor =>
      shownPhotos(sensor).map(photo => ({
        ...photo,
        device_name: sensor.name,
        get_object_url_viewable: photo.get_object_url,
      })),
    );

/**
 * First half of an upload: it lists the photos and hands out a PUT link for each. shownPhotos
 * leaves them out until a file is stored under their key.
 */
export function announcePhotos(sensor: Device, body: unknown) {
  const announced = list(body, 'device_photos_meta').map(entry => {
    const photo = {
      name: filledText(entry, 'name'),
      view: filledText(entry, 'view'),
      index: numberOr(entry, 'index', 0),
    };
    // All entries are checked before the list is touched, so one wrong view refuses the whole
    // request.
    if (!views.includes(photo.view)) throw invalid(`There is no view ${photo.view}`);
    return photo;
  });
  const names = new Set(announced.map(({ name }) => name));
  // A name that is announced again replaces its old entry and moves to the end, which keeps names
  // unique within the earlier list and the newest last.
  photos().set(sensor.id, [...photosOf(sensor).filter(({ name }) => !names.has(name)), ...announced]);
  return announced.map(photo => ({ ...photo, put_object_url: signedLink('PUT', keyOf(sensor.id, photo)) }));
}

export function deletePhotos(sensor: Device, body: unknown) {
  // The entries here are bare names, not records as in announcePhotos. Names that are not in the
  // list are ignored, and the stored files are not touched.
  const names = new Set(list(body, 'device_photos_meta'));
  photos().set(
    sensor.id,
    photosOf(sensor).filter(({ name }) => !names.has(name)),
  );
}
