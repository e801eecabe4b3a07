import { getStoredSession } from './session';

/**
 * The signed-in user's address as the session's token states it; fails without a session. Nobody is asked: a token that
 * has run out still says whose it is.
 */
export const getSelfEmailId = async (): Promise<string | undefined> =>
  (await getStoredSession()).session.idToken.payload.email;
