// The photos in a sensor's settings: every change goes to the cloud at once.
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { VTView } from '@/components/kit/VTView/VTView';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { nativeEventEmitter } from '@/core/config/events';
import { useSlugContext } from '@/core/contexts';
import type { AppNavigation } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { selectDeviceDetails } from '@/features/device/records/public';
import { handlePhotoDetailsChange } from '../handlePhotoDetailsChange';
import { eventUpdatePhotoFromGallery, getInitialPhotoData, type PhotoChange } from '../photoSet';
import { PhotoGridView } from './PhotoGridView';

export const DevicePhotos = ({ navigation }: { navigation: AppNavigation }) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const { deviceId, device } = useAppSelector(selectDeviceDetails);
  // The function itself is passed, not its result, so React calls it for the first render and not
  // again on later ones.
  const [photosData, setPhotosData] = useState(getInitialPhotoData);
  // Kept here and handed to the grid, which sets it through its loading hook and lifts its cover
  // once it is true.
  const [allPhotosLoaded, setAllPhotosLoaded] = useState(false);
  // Lets the gallery open with the photos as they are at the press, even if the handler comes from
  // an earlier render.
  const latestPhotos = useLatestRef(photosData);

  // The event carries a step from the gallery, and the setter applies it to this screen's own
  // photos. React keeps the setter the same between renders, so the empty list is enough and the
  // cleanup removes the very listener that was added.
  useEffect(() => {
    nativeEventEmitter.addListener(eventUpdatePhotoFromGallery, setPhotosData);
    return () => nativeEventEmitter.removeListener(eventUpdatePhotoFromGallery, setPhotosData);
  }, []);

  // The setter goes along instead of the photos, so that later news of an upload can be applied to
  // the set of that moment.
  const upload = (change: PhotoChange) =>
    handlePhotoDetailsChange(change, { slug, deviceId, serialNumber: device?.serial_number }, dispatch, setPhotosData);
  // isFetchPhotoRequired does more than start the fetch: it also makes the grid put the photos
  // back to their initial state when it goes away.
  return (
    <VTView style={styles.area}>
      <PhotoGridView
        title="Add Photo"
        isFetchPhotoRequired
        isInDeviceSettings
        deviceId={deviceId}
        navigation={navigation}
        photosData={photosData}
        updatePhotosData={setPhotosData}
        allPhotosLoaded={allPhotosLoaded}
        setAllPhotosLoaded={setAllPhotosLoaded}
        onPhotoView={selectedPhotoTypeWithIndex =>
          navigation.navigate('DevicePhotoGallery', { photosData: latestPhotos.current, selectedPhotoTypeWithIndex })
        }
        onPhotoDetailsChange={upload}
      />
    </VTView>
  );
};

// The cover of the first load needs room.
const styles = StyleSheet.create({ area: { minHeight: 280, paddingHorizontal: 8, paddingBottom: 8 } });
