// The pictures that another screen hands over.
import {
  type GalleryHeader,
  type GalleryImageEntry,
  VTImageGallery,
} from '@/components/kit/VTImageGallery/VTImageGallery';

export type DeviceImagesParams = { galleryImageData?: readonly GalleryImageEntry[]; customHeader?: GalleryHeader };
export type DeviceImagesScreenProps = { route: { params?: DeviceImagesParams }; navigation: { goBack: () => void } };

const nothing: readonly GalleryImageEntry[] = [];

export const DeviceImagesScreen = ({ route, navigation }: DeviceImagesScreenProps) => (
  <VTImageGallery
    navigation={navigation}
    galleryImages={route.params?.galleryImageData ?? nothing}
    customHeader={route.params?.customHeader}
    initialIndex={0}
  />
);
