// Hands a link to the phone's share sheet.
import type { Dispatch } from 'redux';
import { toast, TOAST_VA_ERROR } from '@/core/feedback/toasts';
import { describeError } from '@/core/logging/describeError';
import { shareText } from '@/core/phone/share';
import { genericError } from '@/core/utils/errors';

export const shareBookmarkURL = async (dispatch: Dispatch, url: string): Promise<void> => {
  try {
    await shareText('Vibration Analysis Bookmark URL', url);
    console.info('The sheet for sharing a bookmark has closed');
  } catch (error) {
    console.error('Bookmark sharing failed', describeError(error));
    const message = genericError('something went wrong', 'sharing the bookmark URL');
    dispatch(toast({ title: 'Bookmark sharing failed', message, kind: 'error', id: TOAST_VA_ERROR }));
  }
};
