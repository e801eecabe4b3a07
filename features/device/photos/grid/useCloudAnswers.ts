// Tells the set what became of uploads and deletions of its sensor.
import { useEffect, useState } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useSlugContext } from '@/core/contexts';
import { describeError } from '@/core/logging/describeError';
import { useAppSelector } from '@/core/store';
import { loadDownloadedPhotos } from '../cloudPhotos';
import type { BlobUploadResult } from '../fileUpload/actions';
import { getPhotosMetadata } from '../metadataFetch/photosMetadata';
import { cloudNamesOf, isImageEmpty, photoChanges, type PhotoDetails } from '../photoSet';
import type { RemoveDevicePhotoRequest } from '../removal/actions';
import { addSavedPhotos } from '../savedPhotos';
import { selectDevicePhotos } from '../selectors';
import { isUploaded, withoutDeletedNames, withOwnChanges, withUploadedPhoto } from './photoSetEdits';
import type { PhotoGridViewProps } from './types';

type Props = Pick<PhotoGridViewProps, 'deviceId' | 'isInDeviceSettings' | 'photosData' | 'updatePhotosData'>;

/** The newest answer, but for one that was there before the list of photos was asked for. */
const useNews = <Answer>(answer: Answer): Answer | undefined => {
  const [former] = useState(answer);
  return answer === former ? undefined : answer;
};

export const useCloudAnswers = ({ deviceId, isInDeviceSettings, photosData, updatePhotosData }: Props) => {
  const { slug } = useSlugContext();
  const { uploadPhotoBlob, removeDevicePhotos } = useAppSelector(selectDevicePhotos);
  const shown = photoChanges(photosData).map(({ photoDetails }) => photoDetails);
  const isOurs = (answer: { slug: string; deviceId: number | string }) =>
    answer.slug === slug && Number(answer.deviceId) === Number(deviceId);

  /** For changes of an earlier visit: the list was read while they were still on their way. */
  const readAgain = async () => {
    if (!isInDeviceSettings || !slug || !deviceId) return;
    try {
      const { device_photos_meta: list } = await getPhotosMetadata({ slug, deviceId });
      // Photos that are about to go must not take the places of others.
      const leaving = latest.current.shown.flatMap(photo => photo.toBeDeletedImageNames ?? []);
      const staying = loadDownloadedPhotos(list.filter(({ name }) => !leaving.includes(name)));
      const { photos } = await addSavedPhotos(staying, slug, deviceId);
      if (latest.current.isOurs({ slug, deviceId })) updatePhotosData(now => withOwnChanges(photos, now));
    } catch (error) {
      console.warn('The photos could not be read again', describeError(error));
    }
  };
  const takeUpload = (answer: BlobUploadResult) => {
    const { uploadedImageName: name } = answer;
    if (!isInDeviceSettings || !name || !isOurs(answer)) return;
    if (!shown.some(photo => isUploaded(answer, photo) || cloudNamesOf(photo).includes(name))) void readAgain();
    updatePhotosData(photos => withUploadedPhoto(photos, answer, name));
  };
  const takeDeletion = (answer: RemoveDevicePhotoRequest) => {
    if (!isOurs(answer)) return;
    const names = answer.photoNameList;
    const isGone = (name?: string) => name !== undefined && names.includes(name);
    if (shown.some(photo => !photo.locallySelectedUri && isGone(photo.fetchedImageName))) void readAgain();
    updatePhotosData(photos => withoutDeletedNames(photos, names));
  };
  /** A photo that the user has removed shows again, since the cloud still has it. */
  const takeRefusal = (answer: RemoveDevicePhotoRequest) => {
    const { photoNameList: names } = answer;
    const isRemoved = (photo: PhotoDetails) =>
      isImageEmpty(photo) && cloudNamesOf(photo).some(name => names.includes(name));
    if (!isOurs(answer) || !shown.some(isRemoved)) return;
    updatePhotosData(photos => withoutDeletedNames(photos, names));
    void readAgain();
  };
  const latest = useLatestRef({ shown, isOurs, takeUpload, takeDeletion, takeRefusal });

  const uploaded = useNews(uploadPhotoBlob.status === 'SUCCESS' ? uploadPhotoBlob.details : undefined);
  useEffect(() => {
    if (uploaded) latest.current.takeUpload(uploaded);
  }, [uploaded, latest]);

  const deleted = useNews(removeDevicePhotos.status === 'SUCCESS' ? removeDevicePhotos.data : undefined);
  useEffect(() => {
    if (deleted) latest.current.takeDeletion(deleted);
  }, [deleted, latest]);

  const refused = useNews(removeDevicePhotos.status === 'ERROR' ? removeDevicePhotos.data : undefined);
  useEffect(() => {
    if (refused) latest.current.takeRefusal(refused);
  }, [refused, latest]);
};
