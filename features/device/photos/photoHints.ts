// What the user is told about the photo to take.
import type { ImageSourcePropType } from 'react-native';
import { pictures } from '@/assets/pictures';
import { devicePhotoTextMap, type PhotoType } from './photoTypes';

interface PhotoHint {
  label: string;
  description: string;
  displayImage?: ImageSourcePropType;
}

const hints: Record<PhotoType, Omit<PhotoHint, 'label'>> = {
  overall_machine: {
    description: 'Capture Overall machine  view  + interface as shown above',
    displayImage: pictures.overallMachineView,
  },
  install: {
    description: 'Capture close up of interface installed on device as shown above',
    displayImage: pictures.deviceInstallView,
  },
  name_plate: {
    description: 'Capture machine nameplate as shown above & be certain all information is readable',
    displayImage: pictures.nameplate,
  },
  additional_photo: { description: '' },
};

export const getPhotoMetaData = (type: PhotoType): PhotoHint => ({
  label: devicePhotoTextMap[type],
  ...hints[type],
});
