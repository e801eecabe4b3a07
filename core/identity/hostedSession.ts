// The hosted pages keep a session of their own in the phone's browser. While it is open, whoever goes there next is
// signed in as the last one, unasked.
import { REDIRECT_SIGN_OUT_URL } from '@/core/config/constants';
import { settings } from '@/core/config/settings';
import { openSignOutPage, pageRedirect } from './authBrowser';
import { VTAWSStorage } from './VTAWSStorage';

/** Names the account; older versions of the app only wrote that there is one. */
const userKey = 'hostedSignIn.used';

/** Real hosted pages are always https; only this machine's stand-in is not. */
export const hostedPagesOrigin = (): string => {
  const isThisMachine = /^(127\.0\.0\.1|localhost)(:|$)/.test(settings.OAUTH_DOMAIN);
  return `${isThisMachine ? 'http' : 'https'}://${settings.OAUTH_DOMAIN}`;
};

export const noteHostedUser = (account: string): void => void VTAWSStorage.setItem(userKey, account);

/** Leaves the session open that the new account itself has just begun there. */
export const closeHostedSession = async (newAccount?: string): Promise<void> => {
  const user = VTAWSStorage.getItem(userKey);
  if (user === undefined || user === newAccount) return;
  const query = new URLSearchParams({
    client_id: settings.AUTH_USER_POOL_WEB_CLIENT,
    logout_uri: pageRedirect(REDIRECT_SIGN_OUT_URL),
  });
  const isClosed = await openSignOutPage(`${hostedPagesOrigin()}/logout?${query.toString()}`, REDIRECT_SIGN_OUT_URL);
  if (isClosed && VTAWSStorage.getItem(userKey) === user) VTAWSStorage.removeItem(userKey);
};
