import { Platform } from 'react-native';
import { FileSaveMediaStore as AndroidModule } from '@/modules/phone-system';
import type { MediaStore } from './mediaStore.types';

/** null on iOS, whose app documents are open to the user as they are. */
export const FileSaveMediaStore: MediaStore | null = Platform.OS === 'android' ? AndroidModule : null;
