// A phone as new: its model, its screen and the app's folders on it.
import type { Folders, Insets, Manifest, PhoneFacts, ScreenSize, System } from './types';

export const usualScreens: Record<System, string> = { android: '412x915@2.625', ios: '393x852@3' };

/** 412x915@2.625: width, height, and pixels for each point. */
export const readScreen = (text: string): ScreenSize => {
  const [width = 0, height = 0, scale = 2] = text.split(/[x@]/).map(Number);
  if (!(width > 0 && height > 0 && scale > 0)) throw new Error(`A screen is written 412x915@2.625, not "${text}"`);
  return { width, height, scale };
};

const isTablet = ({ width, height }: ScreenSize) => Math.min(width, height) >= 600;

/** What the system's bars, notch and home indicator take. */
export const insetsOf = (isAndroid: boolean, screen: ScreenSize): Insets => {
  if (isTablet(screen)) return { top: 24, right: 0, bottom: isAndroid ? 24 : 20, left: 0 };
  if (isAndroid) return { top: 36, right: 0, bottom: 24, left: 0 };
  return screen.width > screen.height
    ? { top: 0, right: 59, bottom: 21, left: 59 }
    : { top: 59, right: 0, bottom: 34, left: 0 };
};

const foldersOf = (isAndroid: boolean, { android, ios }: Manifest): Folders => {
  if (isAndroid) {
    const own = `file:///data/user/0/${android?.package}`;
    return {
      documents: `${own}/files/`,
      caches: `${own}/cache/`,
      bundle: 'asset:///',
      pictures: `file:///storage/emulated/0/Android/data/${android?.package}/files/Pictures/`,
    };
  }
  const own = `file:///var/mobile/Containers/Data/Application/${ios?.bundleIdentifier}`;
  return {
    documents: `${own}/Documents/`,
    caches: `${own}/Library/Caches/`,
    bundle: 'file:///app/',
    pictures: `${own}/tmp/react-native-image-crop-picker/`,
  };
};

export const newPhone = (system: System, screen: ScreenSize, manifest: Manifest): PhoneFacts => {
  const isAndroid = system === 'android';
  return {
    system,
    isAndroid,
    isTablet: isTablet(screen),
    screen,
    insets: insetsOf(isAndroid, screen),
    folders: foldersOf(isAndroid, manifest),
    manifest,
    refused: [],
  };
};
