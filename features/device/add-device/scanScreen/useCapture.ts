// What the installer captures before a sensor is looked for: the photos, and how the sensor sits on the machine.
import { useEffect, useRef, useState } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { eventDeviceOrientationUpdate, nativeEventEmitter } from '@/core/config/events';
import type { AppNavigation } from '@/core/navigation';
import type { SensorOrientation } from '@/core/records/orientation';
import { getInitialPhotoData, getNotSelectedMandatoryPhotoType, isTaken } from '@/features/device/photos/public';
import type { ScanDeviceProvParams } from '../routes';

const useChosenOrientation = () => {
  const [orientation, setOrientation] = useState<SensorOrientation>();
  useEffect(() => {
    const take = (chosen: SensorOrientation) => setOrientation(chosen);
    nativeEventEmitter.addListener(eventDeviceOrientationUpdate, take);
    return () => nativeEventEmitter.removeListener(eventDeviceOrientationUpdate, take);
  }, []);
  return orientation;
};

export const useCapture = (
  navigation: AppNavigation,
  areLoadedAtOnce: boolean,
  { orientationId, softDeviceInfo }: ScanDeviceProvParams,
) => {
  const [photosData, updatePhotosData] = useState(getInitialPhotoData);
  const [allPhotosLoaded, setAllPhotosLoaded] = useState(areLoadedAtOnce);
  const [isTakingPhoto, setIsTakingPhoto] = useState(false);
  const orientation = useChosenOrientation();
  const isPhotoMissing = getNotSelectedMandatoryPhotoType(photosData) !== undefined;
  const arePhotosComplete = allPhotosLoaded && !isPhotoMissing;
  const openPicker = () =>
    navigation.navigate('DeviceOrientationScreen', {
      deviceOrientation: orientation ?? { id: orientationId },
      sensorName: softDeviceInfo?.name,
    });

  const latestPicker = useLatestRef(openPicker);
  const isOrientationMissing = !orientation;
  const isOffered = useRef(false);
  useEffect(() => {
    // A discarded photo makes the set anew.
    if (isPhotoMissing) isOffered.current = false;
    // Photos of the cloud may come later than the installer's own: whoever has closed the picker isn't asked again.
    if (!arePhotosComplete || !isOrientationMissing || isOffered.current) return;
    isOffered.current = true;
    latestPicker.current();
  }, [isPhotoMissing, arePhotosComplete, isOrientationMissing, latestPicker]);

  return {
    grid: { photosData, updatePhotosData, allPhotosLoaded, setAllPhotosLoaded, setIsTakingPhoto },
    isTakingPhoto,
    orientation,
    openPicker,
    arePhotosComplete,
    hasCaptured: isTaken(photosData) || !isOrientationMissing,
    isComplete: arePhotosComplete && !isOrientationMissing,
  };
};
