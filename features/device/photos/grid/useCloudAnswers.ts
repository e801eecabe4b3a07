// Tells the set what became of uploads and deletions of its sensor.
import { useEffect } from 'react';
import { useLatestRef } from '@/components/hooks';
import { useSlugContext } from '@/core/contexts';
import { describeError } from '@/core/logging/describeError';
import { useAppSelector } from '@/core/store';
import { markPhotoCompleted } from '@/framework/offline/photos';
import type { BlobUploadResult } from '../fileUpload/actions';
import { photoTypeToDBType } from '../photoTypes';
import { selectDevicePhotos } from '../selectors';
import { withoutDeletedNames, withUploadedPhoto } from './photoSetEdits';
import type { PhotoGridViewProps } from './types';

const warn = (error: unknown) => console.warn('The uploaded photo still waits on the phone:', describeError(error));

export const useCloudAnswers = ({ deviceId, isInDeviceSettings, updatePhotosData }: PhotoGridViewProps) => {
  const { slug } = useSlugContext();
  const { uploadPhotoBlob, removeDevicePhotos } = useAppSelector(selectDevicePhotos);
  const isOurs = (answer: { slug: string; deviceId: number | string }) =>
    answer.slug === slug && Number(answer.deviceId) === Number(deviceId);

  const takeUpload = ({ slug: owner, deviceId: id, photoTypeWithIndex, uploadedImageName }: BlobUploadResult) => {
    if (!isInDeviceSettings || !uploadedImageName || !isOurs({ slug: owner, deviceId: id })) return;
    updatePhotosData(photos => withUploadedPhoto(photos, photoTypeWithIndex, uploadedImageName));
    markPhotoCompleted(id, owner, photoTypeToDBType(photoTypeWithIndex)).catch(warn);
  };
  const latest = useLatestRef({ takeUpload, isOurs, updatePhotosData });

  const uploaded = uploadPhotoBlob.status === 'SUCCESS' ? uploadPhotoBlob.details : undefined;
  useEffect(() => {
    if (uploaded) latest.current.takeUpload(uploaded);
  }, [uploaded, latest]);

  const deleted = removeDevicePhotos.status === 'SUCCESS' ? removeDevicePhotos.data : undefined;
  useEffect(() => {
    if (!deleted || !latest.current.isOurs(deleted)) return;
    latest.current.updatePhotosData(photos => withoutDeletedNames(photos, deleted.photoTypeWithIndexList));
  }, [deleted, latest]);
};
