// Ends the session: on this phone first and in any case, then at the cloud.
import { RedirectionMode } from '@/core/config/enums';
import { describeError } from '@/core/logging/describeError';
import { callUserPoolAsClient } from './configuration';
import { forgetCredentials } from './credentials';
import { giveUpSignIn, takeHostedSession } from './hostedExchange';
import { closeHostedSession, getOAuthConfig } from './hostedSignIn';
import { forgetStoredSession, readStoredSession } from './storedSession';
import { VTAWSStorage } from './VTAWSStorage';

export const signOut = async (): Promise<void> => {
  await VTAWSStorage.sync().catch(() => undefined);
  const refreshToken = readStoredSession()?.session.refreshToken.token;
  const wasHosted = takeHostedSession();
  giveUpSignIn();
  forgetStoredSession();
  VTAWSStorage.stay();
  forgetCredentials();
  const endings: Promise<unknown>[] = [VTAWSStorage.written()];
  if (refreshToken) endings.push(callUserPoolAsClient('RevokeToken', { Token: refreshToken }));
  if (wasHosted) endings.push(closeHostedSession(getOAuthConfig(RedirectionMode.SIGN_IN)));
  for (const ending of await Promise.allSettled(endings)) {
    if (ending.status === 'rejected')
      console.warn('The cloud was not told of the sign-out:', describeError(ending.reason));
  }
};
