import { loadAsync } from 'expo-font';
import { textFaces } from '@/components/theme/textFaces';

export const fetchFonts = () => loadAsync(textFaces);
