import { Image, type ImageProps, type ImageSourcePropType } from 'react-native';

export type VTImageProps = Pick<ImageProps, 'style' | 'onLoadStart' | 'onLoadEnd' | 'onLoad'> & {
  source: ImageSourcePropType;
};

// Size and fit travel in "style"; nothing else is passed on.
export const VTImage = ({ source, style, onLoadStart, onLoadEnd, onLoad }: VTImageProps) => (
  <Image source={source} style={style} onLoadStart={onLoadStart} onLoadEnd={onLoadEnd} onLoad={onLoad} />
);
