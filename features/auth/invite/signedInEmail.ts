import { getSelfEmailId } from '@/core/identity/ownEmail';
import type { LoginState } from '../login/types';

/** After a federated sign-in or an accepted invitation the store holds no token: the identity client knows. */
export const signedInEmail = async (session: LoginState['session']): Promise<string | undefined> => {
  const token = session && 'idToken' in session ? session.idToken : undefined;
  return token?.payload.email ?? (await getSelfEmailId());
};
