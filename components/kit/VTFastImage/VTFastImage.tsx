import { Image, type ImageProps } from 'expo-image';

export type VTFastImageProps = Pick<
  ImageProps,
  'source' | 'style' | 'responsivePolicy' | 'priority' | 'onLoad' | 'onLoadStart' | 'onLoadEnd'
> & {
  contentFit?: 'contain' | 'cover';
};

// For remote and large pictures: thumbnails, galleries, photos.
export const VTFastImage = (props: VTFastImageProps) => <Image {...props} />;
