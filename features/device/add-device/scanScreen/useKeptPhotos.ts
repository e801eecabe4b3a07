import { useEffect, useMemo, useRef, useState } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useSlugContext } from '@/core/contexts';
import type { ScreenProps } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { UploadOfflinePhotoActions } from '@/features/device/field-capture/public';
import {
  isTaken,
  keepTakenPhotos,
  type PhotoOwner,
  type PhotosData,
  setAsideTakenPhotos,
  showSetAside,
  tellLeftVisits,
  type UpdatePhotos,
} from '@/features/device/photos/public';
import { isCodeGivenFor } from '../givenCode';
import type { ScanDeviceProvParams } from '../routes';
import { selectIsSetUpRunning } from '../selectors';
import { isAttachOrReplace } from './modes';

/** The sensor that the photos are of, or the visit in a job that learns it only at the end. */
const usePhotoOwner = ({ provisionLinkType, softDeviceInfo, deviceSlug }: ScanDeviceProvParams, visit?: PhotoOwner) => {
  const { slug: currentSlug } = useSlugContext();
  // The organisation that the sensor belongs to: a link, or the end of the session, may have changed it by then.
  const [slug] = useState(deviceSlug ?? currentSlug);
  const deviceId = isAttachOrReplace(provisionLinkType) ? softDeviceInfo?.id : undefined;
  return useMemo(() => (deviceId && slug ? { deviceId, slug } : visit), [deviceId, slug, visit]);
};

/** A user who goes back may have opened the wrong sensor; links and the end of the session leave by other ways. */
const waysBack = ['GO_BACK', 'POP'];

/**
 * Writes the photos down as they are taken. They are uploaded when the screen closes before the set-up has begun, unless
 * the user goes back and the sensor can't be at work: then they stay here until he opens it again. Once the set-up runs,
 * it takes care of them itself.
 */
export const useKeptPhotos = (
  navigation: ScreenProps<'ScanDeviceProvScreen'>['navigation'],
  params: ScanDeviceProvParams,
  { photosData, updatePhotosData }: { photosData: PhotosData; updatePhotosData: UpdatePhotos },
  visit?: PhotoOwner,
) => {
  const dispatch = useAppDispatch();
  const owner = usePhotoOwner(params, visit);
  const isRunning = useAppSelector(selectIsSetUpRunning);

  useEffect(() => {
    if (owner && owner !== visit) void showSetAside(owner, updatePhotosData, dispatch);
  }, [owner, visit, updatePhotosData, dispatch]);

  const areKept = useRef(false);
  useEffect(() => {
    areKept.current ||= isTaken(photosData);
    if (owner && areKept.current) void keepTakenPhotos(photosData, owner);
  }, [photosData, owner]);

  const setAside = async (photoOwner: PhotoOwner) => {
    await setAsideTakenPhotos(photoOwner);
    if (visit) await tellLeftVisits(dispatch);
  };
  const close = useLatestRef((way: string) => {
    if (!owner) return;
    if (waysBack.includes(way) && (visit || !isCodeGivenFor(Number(owner.deviceId)))) void setAside(owner);
    else if (!isRunning && !visit) dispatch(UploadOfflinePhotoActions.uploadOfflinePhotos({ photosData, ...owner }));
  });
  useEffect(
    () => navigation.addListener('beforeRemove', ({ data }) => close.current(data.action.type)),
    [navigation, close],
  );
};
