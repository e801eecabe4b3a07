import type { Dispatch } from 'redux';
import { DIALOG_WEBVIEW_ERROR, showDialog } from '@/core/feedback/dialogs';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { FrameError } from '../frame/types';

export const handleWebViewError = (dispatch: Dispatch, errorId: string, { nativeEvent }: FrameError): void => {
  const { domain, code, description } = nativeEvent;
  VTBugsnag.notify(
    `Error loading ${errorId} webview | domain = ${domain} | code = ${code} | description = ${description}`,
  );
  dispatch(
    showDialog({
      id: DIALOG_WEBVIEW_ERROR,
      title: `Error loading ${errorId}`,
      message: 'Please try again later. If the issue persists, please contact support.',
      isDismissible: true,
      buttons: [{ text: 'Ok', onPress: () => undefined }],
    }),
  );
};
