import Feather from '@expo/vector-icons/Feather';
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { loadAsync } from 'expo-font';
import { textFaces } from '@/components/theme/textFaces';
import { waitms } from '@/core/api/waitms';

// Those of headers, menus and fields. Others load when they are first drawn.
const iconFaces = { ...Feather.font, ...MaterialCommunityIcons.font };

/** Icons are empty boxes until their faces are there; a slow network may leave them so rather than keep the app closed. */
const longestIconWaitMs = 1000;

export const fetchFonts = async (): Promise<void> => {
  const icons = loadAsync(iconFaces).catch(() => undefined);
  await Promise.all([loadAsync(textFaces), Promise.race([icons, waitms(longestIconWaitMs)])]);
};
