// Hands a link to the phone's share sheet.
import type { Dispatch } from 'redux';
import { toast, TOAST_VA_ERROR } from '@/core/feedback/toasts';
import { describeError } from '@/core/logging/describeError';
import { shareText } from '@/core/phone/share';
import { debounce } from '@/core/utils/debounce';
import { genericError } from '@/core/utils/errors';

/** Until the phone has brought its sheet up, the button below still hears presses. */
const comingUpMs = 1000;

const share = async (dispatch: Dispatch, url: string): Promise<void> => {
  try {
    await shareText('Vibration Analysis Bookmark URL', url);
    console.info('The sheet for sharing a bookmark has closed');
  } catch (error) {
    console.error('Bookmark sharing failed', describeError(error));
    const message = genericError('something went wrong', 'sharing the bookmark URL');
    dispatch(toast({ title: 'Bookmark sharing failed', message, kind: 'error', id: TOAST_VA_ERROR }));
  }
};

/** A double press opens one sheet. */
export const shareBookmarkURL = debounce((dispatch: Dispatch, url: string) => void share(dispatch, url), comingUpMs, {
  leading: true,
  trailing: false,
});
