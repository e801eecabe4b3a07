import { useEffect, useRef } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import type { ScreenProps } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { UploadOfflinePhotoActions } from '@/features/device/field-capture/public';
import {
  isImageEmpty,
  isTaken,
  keepTakenPhotos,
  type PhotoOwner,
  type PhotosData,
  setAsideTakenPhotos,
  tellLeftVisits,
} from '@/features/device/photos/public';
import { isCodeGivenFor } from '../givenCode';
import { selectIsSetUpRunning } from '../selectors';
import type { useVisit } from './useVisit';

/** A user who goes back may have opened the wrong sensor; links and the end of the session leave by other ways. */
const waysBack = ['GO_BACK', 'POP'];

/**
 * Writes the photos down as they are taken. They are uploaded when the screen closes before the set-up has begun, unless
 * the user goes back and the sensor can't be at work: then they stay here until he opens it again. Once the set-up runs,
 * it takes care of them itself.
 */
export const useKeptPhotos = (
  navigation: ScreenProps<'ScanDeviceProvScreen'>['navigation'],
  photosData: PhotosData,
  { sensor, visit }: ReturnType<typeof useVisit>,
) => {
  const dispatch = useAppDispatch();
  const owner = sensor ?? visit;
  const isRunning = useAppSelector(selectIsSetUpRunning);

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
    // What was left before stays set aside as long as nothing changes here.
    else if ((areKept.current || photosData.additional_photo.some(isImageEmpty)) && !isRunning && !visit)
      dispatch(UploadOfflinePhotoActions.uploadOfflinePhotos({ photosData, ...owner }));
  });
  useEffect(
    () => navigation.addListener('beforeRemove', ({ data }) => close.current(data.action.type)),
    [navigation, close],
  );
};
