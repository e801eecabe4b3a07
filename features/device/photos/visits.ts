// "Add / Replace Photos" learns only at its end of which sensor its photos are. Until then they are written down under
// the visit. If the app ends first, the next visit offers them: only the installer knows which machine they show.
import type { Dispatch } from 'redux';
import { DIALOG_LEFT_PHOTOS, showDialog } from '@/core/feedback/dialogs';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { files } from '@/core/phone/files';
import { epochToReadableTs } from '@/core/utils/dates';
import { sensorUnknown } from '@/framework/offline/takenPhotos';
import type { PhotoOwner } from './offlinePhotos';
import { photoChanges, type PhotosData, withPhoto } from './photoSet';
import { photoTypeToDBType } from './photoTypes';
import { giveUpTakenPhotos, type LeftPhotos, readLeftVisits } from './takenPhotos';

export const newVisit = (): PhotoOwner => ({ deviceId: Math.floor(Date.now() / 1000), slug: sensorUnknown });

const takenIn = (photos: PhotosData) =>
  photoChanges(photos).filter(({ photoDetails }) => photoDetails.locallySelectedUri);

type Answer = 'use' | 'later' | 'delete';

const ask = (dispatch: Dispatch, { deviceId, photosData }: LeftPhotos) =>
  new Promise<Answer>(resolve => {
    const count = takenIn(photosData).length;
    const what = `${count} photo${count === 1 ? '' : 's'} of ${epochToReadableTs(Number(deviceId))}`;
    const answer = (text: string, chosen: Answer) => ({ text, onPress: () => resolve(chosen) });
    dispatch(
      showDialog({
        id: DIALOG_LEFT_PHOTOS,
        title: 'Photos of an earlier visit',
        message: `${what} could not be saved, because the app was closed first. Do you stand at the same machine?`,
        isDismissible: false,
        forceButtonsInColumn: true,
        buttons: [answer('Yes, use them', 'use'), answer('No, ask me later', 'later'), answer('Delete them', 'delete')],
      }),
    );
  });

/** As if they had just been taken: their places may change, and what is written down follows. */
const takeUp = async ({ photosData, deviceId }: LeftPhotos): Promise<PhotosData> => {
  let photos = photosData;
  for (const change of takenIn(photosData)) {
    const path = `${files.folders.caches}visit-${deviceId}-${photoTypeToDBType(change.photoTypeWithIndex)}.jpg`;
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
