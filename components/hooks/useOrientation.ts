import { useWindowDimensions } from 'react-native';
import type { ScreenOrientation } from '@/core/phone/orientation';

// How the current window lies; the caller is drawn again when it turns.
export const useOrientation = (): ScreenOrientation => {
  const { width, height } = useWindowDimensions();
  return width > height ? 'LANDSCAPE' : 'PORTRAIT';
};
