import { useEffect, useState } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useSlugContext } from '@/core/contexts';
import type { ScreenProps } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { UploadOfflinePhotoActions } from '@/features/device/field-capture/public';
import type { PhotosData } from '@/features/device/photos/public';
import { isCodeGivenFor } from '../givenCode';
import type { ScanDeviceProvParams } from '../routes';
import { selectIsSetUpRunning } from '../selectors';
import { isAttachOrReplace } from './modes';

/**
 * Uploads the photos when a link closes the screen before the set-up has begun. Once it runs, the set-up takes care of
 * its photos itself. A user who goes back discards them, unless the sensor may be at work although its link was lost.
 */
export const useKeptPhotos = (
  navigation: ScreenProps<'ScanDeviceProvScreen'>['navigation'],
  { provisionLinkType, softDeviceInfo, deviceSlug }: ScanDeviceProvParams,
  photosData: PhotosData,
) => {
  const dispatch = useAppDispatch();
  const { slug: currentSlug } = useSlugContext();
  // The organisation that the sensor belongs to: a link, or the end of the session, may have changed it by then.
  const [slug] = useState(deviceSlug ?? currentSlug);
  const isRunning = useAppSelector(selectIsSetUpRunning);
  const keep = useLatestRef(() => {
    const deviceId = softDeviceInfo?.id;
    if (isRunning || !deviceId || !slug || !isAttachOrReplace(provisionLinkType)) return;
    dispatch(UploadOfflinePhotoActions.uploadOfflinePhotos({ photosData, deviceId, slug }));
  });
  useEffect(
    () =>
      navigation.addListener('beforeRemove', ({ data }) => {
        const isSetUp = softDeviceInfo !== undefined && isCodeGivenFor(softDeviceInfo.id);
        if (isSetUp || data.action.type === 'NAVIGATE') keep.current();
      }),
    [navigation, keep, softDeviceInfo],
  );
};
