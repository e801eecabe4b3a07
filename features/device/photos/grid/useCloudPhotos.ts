// Reads a sensor's photos from the cloud, and over them those that still wait on the phone.
import { useEffect, useState } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useSlugContext } from '@/core/contexts';
import { DIALOG_DEVICE_PHOTOS_LOADING_FAILED, showDialog } from '@/core/feedback/dialogs';
import { useAppDispatch, useAppSelector, useAppStore } from '@/core/store';
import { loadDownloadedPhotos } from '../cloudPhotos';
import { FetchDevicePhotosMetadataActions } from '../metadataFetch/actions';
import { FetchDevicePhotosMetadataStatus as Status } from '../metadataFetch/photosMetadata';
import { getAllPhotoLoadedStatus } from '../photoLoading';
import type { DevicePhotoMeta } from '../replaceRequest';
import { addSavedPhotos } from '../savedPhotos';
import { selectDevicePhotos } from '../selectors';
import { withOwnChanges } from './photoSetEdits';
import type { PhotoGridViewProps } from './types';
import type { PhotoLoading } from './usePhotoLoading';

const failure = {
  id: DIALOG_DEVICE_PHOTOS_LOADING_FAILED,
  title: 'Failed to fetch device photos',
  message:
    'Failed to fetch device photos from the cloud, you may try again or select new photos. ' +
    'Selecting new photos will replace existing device photos from the cloud.',
  buttons: [{ text: 'Ok', onPress: () => undefined }],
};

export const useCloudPhotos = (
  { isFetchPhotoRequired, deviceId, updatePhotosData, setAllPhotosLoaded }: PhotoGridViewProps,
  loading: PhotoLoading,
) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const { status, devicePhotoData: answer } = useAppSelector(selectDevicePhotos).fetchDevicePhotoMetadata;
  const isOurs = answer?.slug === slug && Number(answer?.deviceId) === Number(deviceId);
  const list = isOurs ? answer?.fetchDevicePhotoMetadataResponse?.device_photos_meta : undefined;

  const fill = async (entries: readonly DevicePhotoMeta[], isShown: () => boolean) => {
    if (!slug || !deviceId) return;
    const { photos, hasSaved } = await addSavedPhotos(loadDownloadedPhotos(entries), slug, deviceId);
    if (!isShown()) return;
    photos.additional_photo.forEach((_, additionalPhotoIndex) =>
      loading.setPhotoLoadStatus({ type: 'additional_photo', additionalPhotoIndex }, true),
    );
    // The answer may come late, when some photos have been taken already.
    updatePhotosData(now => withOwnChanges(photos, now));
    if (!hasSaved && entries.length === 0) loading.setAll(getAllPhotoLoadedStatus());
  };
  const latest = useLatestRef({ fill, setAllPhotosLoaded });

  useEffect(() => {
    if (!isFetchPhotoRequired) latest.current.setAllPhotosLoaded(true);
    if (!isFetchPhotoRequired || !slug || !deviceId) return undefined;
    dispatch(FetchDevicePhotosMetadataActions.fetchDevicePhotoMetadata(slug, deviceId));
    return () => void dispatch(FetchDevicePhotosMetadataActions.resetFetchDevicePhotoMetadata());
  }, [isFetchPhotoRequired, slug, deviceId, dispatch, latest]);

  useEffect(() => {
    if (!isFetchPhotoRequired || !list) return undefined;
    let isShown = true;
    void latest.current.fill(list, () => isShown);
    return () => void (isShown = false);
  }, [isFetchPhotoRequired, list, latest]);

  const hasFailed = isFetchPhotoRequired && isOurs && status === Status.ERROR;
  useEffect(() => {
    if (hasFailed) dispatch(showDialog(failure));
  }, [hasFailed, dispatch]);

  // A screen on top of this one may ask for another sensor's photos: those that are shown here stay.
  const sensor = `${slug}/${deviceId}`;
  const [answeredFor, setAnsweredFor] = useState<string>();
  if (list && answeredFor !== sensor) setAnsweredFor(sensor);
  const isMissing = isFetchPhotoRequired && answeredFor !== sensor;

  // Those that were still on their way are asked for again once that screen has gone: its question has ended ours.
  const store = useAppStore();
  const isUnasked = isMissing && status === Status.INIT;
  useEffect(() => {
    const { status: now } = selectDevicePhotos(store.getState()).fetchDevicePhotoMetadata;
    if (isUnasked && now === Status.INIT && slug && deviceId)
      store.dispatch(FetchDevicePhotosMetadataActions.fetchDevicePhotoMetadata(slug, deviceId));
  }, [isUnasked, slug, deviceId, store]);

  return isMissing && (status === Status.INIT || status === Status.FETCHING_DEVICE_PHOTOS);
};
