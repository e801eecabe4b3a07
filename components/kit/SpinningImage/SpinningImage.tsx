// The browser's form: the browser turns the image by itself, where the toolkit would draw it anew for each step.
import { useEffect, useRef } from 'react';
import { Image, type ImageInstance } from 'react-native';
import { randomKey, type SpinningImageProps, turnMs } from './types';

export type { SpinningImageProps } from './types';

const fullTurn = [{ transform: 'rotate(0deg)' }, { transform: 'rotate(360deg)' }];

export const SpinningImage = ({ imageSource, imageStyle, applyRandomKey }: SpinningImageProps) => {
  const image = useRef<ImageInstance>(null);
  const key = applyRandomKey ? randomKey() : undefined;
  useEffect(() => {
    const element = image.current as unknown as HTMLElement | null;
    const turning = element?.animate(fullTurn, { duration: turnMs, iterations: Infinity });
    return () => turning?.cancel();
  }, [key]);
  return <Image key={key} ref={image} source={imageSource} style={imageStyle} />;
};
