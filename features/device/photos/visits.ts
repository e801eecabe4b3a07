// Photos of a job that was left or cut short are there again at the next visit. "Add / Replace Photos" learns only at its
// end of which sensor they are: it asks first, since only the installer knows which machine they show.
import type { Dispatch } from 'redux';
import { DIALOG_LEFT_PHOTOS, showDialog } from '@/core/feedback/dialogs';
import { toast } from '@/core/feedback/toasts';
import { TOAST_PHOTOS_LEFT } from '@/core/feedback/toastIds';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { files } from '@/core/phone/files';
import { epochToReadableTs } from '@/core/utils/dates';
import { sensorUnknown } from '@/framework/offline/takenPhotos';
import type { PhotoOwner } from './offlinePhotos';
import { withOwnChanges } from './grid/photoSetEdits';
import { photoChanges, type PhotosData, type UpdatePhotos, withPhoto } from './photoSet';
import { photoTypeToDBType } from './photoTypes';
import { giveUpTakenPhotos, keepTakenPhotos, type LeftPhotos, readLeftVisits, readSetAside } from './takenPhotos';

export const newVisit = (): PhotoOwner => ({ deviceId: Math.floor(Date.now() / 1000), slug: sensorUnknown });

const takenIn = (photos: PhotosData) =>
  photoChanges(photos).filter(({ photoDetails }) => photoDetails.locallySelectedUri);

const describe = ({ deviceId, photosData }: LeftPhotos): string => {
  const count = takenIn(photosData).length;
  return `${count} photo${count === 1 ? '' : 's'} of ${epochToReadableTs(Number(deviceId))}`;
};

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

const ask = (dispatch: Dispatch, visit: LeftPhotos) =>
  new Promise<Answer>(resolve => {
    const answer = (text: string, chosen: Answer) => ({ text, onPress: () => resolve(chosen) });
    dispatch(
      showDialog({
        id: DIALOG_LEFT_PHOTOS,
        title: 'Photos of an earlier visit',
        message: `${describe(visit)} were never saved for a sensor. Do you stand at the same machine?`,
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

/** The visit that the installer goes on with, if there is any. */
export const offerLeftVisit = async (dispatch: Dispatch): Promise<LeftPhotos | undefined> => {
  try {
    for (const visit of await readLeftVisits()) {
      const answer = await ask(dispatch, visit);
      if (answer === 'use') return { ...visit, photosData: await takeUp(visit) };
      if (answer === 'delete') await giveUpTakenPhotos(visit);
    }
  } catch (error) {
    VTBugsnag.notify('Photos of an earlier visit could not be offered', error);
  }
  return undefined;
};

/** Photos that were taken for this sensor when its set-up was left stand in their places again. */
export const showSetAside = async (sensor: PhotoOwner, update: UpdatePhotos, dispatch: Dispatch): Promise<void> => {
  try {
    const left = await readSetAside(sensor);
    if (!left) return;
    const photosData = await takeUp(left);
    if (left.slug !== sensor.slug) {
      await keepTakenPhotos(photosData, sensor);
      await giveUpTakenPhotos(left);
    }
    update(now => withOwnChanges(now, photosData));
    const message = 'Photos that you took for this sensor before are shown again. Take anew what has changed since.';
    dispatch(toast({ title: 'Your photos are still here', message, kind: 'info' }));
  } catch (error) {
    VTBugsnag.notify('Photos that were taken before could not be shown again', error);
  }
};
