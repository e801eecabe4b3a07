import type { Dispatch } from 'redux';
import { DIALOG_SSO_AUTH_FAILED, showDialog } from '@/core/feedback/dialogs';

const uninvited = {
  title: 'Invalid User',
  message:
    'This user is not invited to any of the organization in our system. \n\nPlease contact your organization administator for further assistance',
};

const failed = (description: string | undefined) => ({
  title: 'Authentication Failed',
  message: `Failed to authenticate the current user in our system. ${
    description ? `\nError: ${description}` : ''
  }\n\nPlease contact the support team for further assistance`,
});

/** The description comes from a link: decoding it may have turned its "+" into blanks. */
export const showSSOLoginErrorDialog = (dispatch: Dispatch, description?: string): void => {
  const isUninvited = /User[+ ]not[+ ]invited/.test(description ?? '');
  const content = isUninvited ? uninvited : failed(description);
  dispatch(showDialog({ ...content, id: DIALOG_SSO_AUTH_FAILED, buttons: [{ text: 'Ok', onPress: () => {} }] }));
};
