// Where a websocket connects to. The address carries the session's token: it is never logged.
import { AuthService } from '@/core/identity/AuthService';
import { isUnanswered } from '@/core/identity/identityError';
import { describeError } from '@/core/logging/describeError';

/** Nothing when nobody is signed in; "later" when the session could not be renewed just now. */
export async function getURL(endpoint: string, slug: string): Promise<string | undefined> {
  try {
    const { idToken } = await new AuthService().getCurrentSession();
    return encodeURI(`${endpoint}?slug=${slug}&Authorization=Bearer ${idToken.jwtToken}`);
  } catch (error) {
    if (error instanceof Error && error.message === 'No current user') {
      console.info('websocket getURL returned with null as the user is logged out');
    } else {
      console.warn('Error in websocket getURL', describeError(error));
      if (isUnanswered(error)) return 'later';
    }
    return undefined;
  }
}
