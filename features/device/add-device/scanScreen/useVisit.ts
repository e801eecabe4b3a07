import { useEffect, useMemo, useState } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useSlugContext } from '@/core/contexts';
import { DIALOG_LEFT_PHOTOS, dismissDialog } from '@/core/feedback/dialogs';
import { useAppDispatch } from '@/core/store';
import { newVisit, offerLeftVisit, type PhotosData } from '@/features/device/photos/public';
import type { ScanDeviceProvParams } from '../routes';
import { isAttachOrReplace } from './modes';

/** The sensor that the photos are of, if the job knows it before its end. */
const useSensor = ({ provisionLinkType, softDeviceInfo, deviceSlug }: ScanDeviceProvParams) => {
  const { slug: currentSlug } = useSlugContext();
  // The organisation that the sensor belongs to: a link, or the end of the session, may have changed it by then.
  const [slug] = useState(deviceSlug ?? currentSlug);
  const deviceId = isAttachOrReplace(provisionLinkType) ? softDeviceInfo?.id : undefined;
  return useMemo(() => (deviceId && slug ? { deviceId, slug } : undefined), [deviceId, slug]);
};

/** Before any photo is asked for, those are offered that an earlier visit left. */
export const useVisit = (params: ScanDeviceProvParams, takePhotos: (photos: PhotosData) => void) => {
  const dispatch = useAppDispatch();
  const sensor = useSensor(params);
  const isVisit = params.isOfflinePhotoSync === true;
  const [visit, setVisit] = useState(newVisit);
  const mayBeLeft = isVisit || sensor !== undefined;
  const [isReady, setIsReady] = useState(!mayBeLeft);
  const latest = useLatestRef(takePhotos);
  useEffect(() => {
    if (!mayBeLeft) return undefined;
    let isOpen = true;
    let isAsking = true;
    void offerLeftVisit(dispatch, sensor, () => isOpen).then(left => {
      isAsking = false;
      if (!isOpen) return;
      if (left) {
        setVisit(left);
        latest.current(left.photosData);
      }
      setIsReady(true);
    });
    return () => {
      isOpen = false;
      // The next screen may be asking already while this one slides away.
      if (isAsking) dispatch(dismissDialog({ id: DIALOG_LEFT_PHOTOS }));
    };
  }, [mayBeLeft, sensor, dispatch, latest]);
  return { sensor, visit: isVisit ? visit : undefined, isReady };
};
