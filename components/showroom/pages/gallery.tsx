import { VTImageGallery } from '@/components/kit/VTImageGallery/VTImageGallery';

const picture = (colour: string, width: number, height: number) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><rect width="100%" height="100%" fill="${colour}"/><circle cx="50%" cy="50%" r="${height / 4}" fill="white"/></svg>`,
  )}`;

const images = [
  {
    uri: picture('#2e639e', 800, 600),
    title: 'Pump 3',
    subtitle: 'Overall Machine View',
    downloadFileName: 'pump.jpeg',
  },
  { uri: picture('#16A085', 600, 800), title: 'Pump 3', subtitle: 'Machine Nameplate', downloadFileName: 'plate.jpeg' },
  { uri: picture('#D35400', 800, 400), title: 'Fan 1', downloadFileName: 'fan.jpeg' },
  { uri: picture('#8E44AD', 800, 800), title: 'Fan 2', subtitle: 'Optional Photo', downloadFileName: 'fan2.jpeg' },
  { uri: picture('#27AE60', 800, 500), downloadFileName: 'other.jpeg' },
];

export const GalleryPage = () => (
  <VTImageGallery
    navigation={{ goBack: () => undefined }}
    galleryImages={images}
    initialIndex={3}
    edit={{ enabled: true, postImageEdit: async (path, index) => console.info(`Edited picture ${index}: ${path}`) }}
  />
);
