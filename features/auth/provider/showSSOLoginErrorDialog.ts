import type { Dispatch } from 'redux';
import { DIALOG_SSO_AUTH_FAILED, showDialog } from '@/core/feedback/dialogs';
import { answersOwnSignIn } from '@/core/identity/hostedExchange';
import type { IncomingLink } from '../links/actions';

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

/** Decoding a link may have turned its "+" into blanks. */
const saysUninvited = (description = ''): boolean => /User[+ ]not[+ ]invited/.test(description);

export const showSSOLoginErrorDialog = (dispatch: Dispatch, description?: string): void => {
  const content = saysUninvited(description) ? uninvited : failed(description);
  dispatch(showDialog({ ...content, id: DIALOG_SSO_AUTH_FAILED, buttons: [{ text: 'Ok', onPress: () => {} }] }));
};

/** Anybody can send a link with words of their own: only an answer to a sign-in that is open is repeated. */
export const showRedirectError = async (dispatch: Dispatch, { url, otherInfo }: IncomingLink): Promise<void> => {
  const { error_description: description } = otherInfo;
  const mayRepeat = saysUninvited(description) || (await answersOwnSignIn(url));
  showSSOLoginErrorDialog(dispatch, mayRepeat ? description : undefined);
};
