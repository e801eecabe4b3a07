// Photos of a job that was left are offered at the next visit: that of their sensor, or any one of "Add / Replace Photos",
// which learns its sensor only at its end. Only the installer knows which machine they show.
import type { Dispatch } from 'redux';
import { whatToDo } from '@/core/documents/fullPhone';
import { DIALOG_LEFT_PHOTOS, showDialog } from '@/core/feedback/dialogs';
import { toast } from '@/core/feedback/toasts';
import { TOAST_PHOTOS_LEFT } from '@/core/feedback/toastIds';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { files } from '@/core/phone/files';
import { epochToReadableTs } from '@/core/utils/dates';
import { sensorUnknown } from '@/framework/offline/takenPhotos';
import type { PhotoOwner } from './offlinePhotos';
import { photoChanges, type PhotosData, withPhoto } from './photoSet';
import { photoTypeToDBType } from './photoTypes';
import { giveUpTakenPhotos, type LeftPhotos, moveSetAside, readLeftVisits, readSetAside } from './takenPhotos';

export const newVisit = (): PhotoOwner => ({ deviceId: Math.floor(Date.now() / 1000), slug: sensorUnknown });

const takenIn = (photos: PhotosData) =>
  photoChanges(photos).filter(({ photoDetails }) => photoDetails.locallySelectedUri);

const countOf = ({ photosData }: LeftPhotos): string => {
  const count = takenIn(photosData).length;
  return `${count} photo${count === 1 ? '' : 's'}`;
};

const describe = (visit: LeftPhotos): string => `${countOf(visit)} of ${epochToReadableTs(Number(visit.deviceId))}`;

/** Nobody else can go on with them, and they would wait for ever. */
export const tellLeftVisits = async (dispatch: Dispatch): Promise<void> => {
  try {
    const left = (await readLeftVisits()).map(describe).join(' and ');
    if (!left) return;
    const message = `Not saved for a sensor yet: ${left}. Without network, "Add / Replace Photos" goes on with them.`;
    dispatch(toast({ title: 'Photos wait for you', message, kind: 'info', id: TOAST_PHOTOS_LEFT }));
  } catch (error) {
    VTBugsnag.notify('Photos that were left could not be told', error);
  }
};

type Answer = 'use' | 'later' | 'delete';

/** Without the word for a second set, its question would look like the one just answered. */
const whatWasLeft = (left: LeftPhotos, isFirst: boolean): string => {
  if (left.slug === sensorUnknown) return `${describe(left)} never got saved for a sensor.`;
  const time = isFirst ? 'When you opened this sensor before' : 'At yet another visit';
  return `${time}, you took ${countOf(left)} and went back.`;
};

const ask = (dispatch: Dispatch, left: LeftPhotos, isFirst: boolean) =>
  new Promise<Answer>(resolve => {
    const answer = (text: string, chosen: Answer) => ({ text, onPress: () => resolve(chosen) });
    dispatch(
      showDialog({
        id: DIALOG_LEFT_PHOTOS,
        title: 'Photos of an earlier visit',
        message: `${whatWasLeft(left, isFirst)} Do you stand at the same machine?`,
        isDismissible: false,
        forceButtonsInColumn: true,
        buttons: [answer('Yes, use them', 'use'), answer('No, ask me later', 'later'), answer('Delete them', 'delete')],
      }),
    );
  });

/** As if they had just been taken: their places may change, and what is written down follows. */
const takeUp = async ({ photosData }: LeftPhotos): Promise<PhotosData> => {
  let photos = photosData;
  // Phones show a picture from memory if they have seen another one under its name.
  const start = `${files.folders.pictures}visit-${Date.now()}-`;
  for (const change of takenIn(photosData)) {
    const path = `${start}${photoTypeToDBType(change.photoTypeWithIndex)}.jpg`;
    await files.copy(change.photoDetails.locallySelectedUri!, path);
    const photoDetails = { ...change.photoDetails, locallySelectedUri: await files.viewUri(path) };
    photos = withPhoto(photos, { ...change, photoDetails });
  }
  return photos;
};

/** What the installer goes on with, if there is anything: photos of this sensor, or of a visit whose sensor nobody knows. */
export const offerLeftVisit = async (
  dispatch: Dispatch,
  sensor?: PhotoOwner,
  isOpen = () => true,
): Promise<LeftPhotos | undefined> => {
  try {
    const sets = await (sensor ? readSetAside(sensor) : readLeftVisits());
    for (const left of sets) {
      if (!isOpen()) return undefined;
      const answer = await ask(dispatch, left, left === sets[0]);
      const isInPlace = left.slug === sensor?.slug;
      if (answer === 'use') {
        const photosData = await takeUp(left);
        if (sensor && !isInPlace) await moveSetAside(left, sensor);
        return { ...left, photosData };
      }
      if (answer === 'delete') await giveUpTakenPhotos(left);
      else if (isInPlace) await moveSetAside(left, { ...left, slug: `${sensorUnknown}${Date.now()}` });
    }
  } catch (error) {
    VTBugsnag.notify('Photos of an earlier visit could not be offered', error);
    const message = `They could not be copied, and new ones may take their places. ${whatToDo('Go back and try again.')}`;
    dispatch(toast({ title: 'Photos of an earlier visit', message, kind: 'error' }));
  }
  return undefined;
};
