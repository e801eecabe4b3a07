// The device as it was at start-up. Nothing here follows rotation or resizing.
import { Dimensions, PixelRatio, Platform } from 'react-native';
import { isTabletDevice } from '@/core/phone/device';

const startWindow = Dimensions.get('window');

export const deviceHeight = startWindow.height;
export const deviceWidth = startWindow.width;
export const pixelRatio = PixelRatio.get();

// A dense display is never small, however low its window.
export const isSmallDevice = pixelRatio <= 2 && deviceHeight < 600;

export const isiPad = Platform.OS === 'ios' && Platform.isPad;
export const isTablet = isiPad || isTabletDevice();
