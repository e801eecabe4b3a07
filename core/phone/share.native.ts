/*
 * Opens the system's share sheet; `dialogTitle` is the title Android shows.
 */
import { Share as ShareSheet } from 'react-native';
import type { Share } from './share.types';

export const shareText: Share['shareText'] = async (title, message) => {
  await ShareSheet.share({ title, message }, { dialogTitle: title });
};
