import { getCurrentSession } from './session';

/** The signed-in user's address as the session's token states it; fails without a session. */
export const getSelfEmailId = async (): Promise<string | undefined> =>
  (await getCurrentSession()).idToken.payload.email;
