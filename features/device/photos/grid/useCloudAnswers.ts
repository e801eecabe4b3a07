// Tells the set what became of uploads and deletions of its sensor.
import { useEffect } from 'react';
import { useLatestRef } from '@/components/hooks';
import { useSlugContext } from '@/core/contexts';
import { useAppSelector } from '@/core/store';
import type { BlobUploadResult } from '../fileUpload/actions';
import { selectDevicePhotos } from '../selectors';
import { withoutDeletedNames, withUploadedPhoto } from './photoSetEdits';
import type { PhotoGridViewProps } from './types';

export const useCloudAnswers = ({ deviceId, isInDeviceSettings, updatePhotosData }: PhotoGridViewProps) => {
  const { slug } = useSlugContext();
  const { uploadPhotoBlob, removeDevicePhotos } = useAppSelector(selectDevicePhotos);
  const isOurs = (answer: { slug: string; deviceId: number | string }) =>
    answer.slug === slug && Number(answer.deviceId) === Number(deviceId);

  const takeUpload = (answer: BlobUploadResult) => {
    const { uri, uploadedImageName } = answer;
    if (!isInDeviceSettings || !uploadedImageName || !isOurs(answer)) return;
    updatePhotosData(photos => withUploadedPhoto(photos, uri, uploadedImageName));
  };
  const latest = useLatestRef({ takeUpload, isOurs, updatePhotosData });

  const uploaded = uploadPhotoBlob.status === 'SUCCESS' ? uploadPhotoBlob.details : undefined;
  useEffect(() => {
    if (uploaded) latest.current.takeUpload(uploaded);
  }, [uploaded, latest]);

  const deleted = removeDevicePhotos.status === 'SUCCESS' ? removeDevicePhotos.data : undefined;
  useEffect(() => {
    if (!deleted || !latest.current.isOurs(deleted)) return;
    latest.current.updatePhotosData(photos => withoutDeletedNames(photos, deleted.photoNameList));
  }, [deleted, latest]);
};
