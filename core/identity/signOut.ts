// Ends the session: on this phone first and in any case, then at the cloud.
import { describeError } from '@/core/logging/describeError';
import { forgetCredentials } from './credentials';
import { noteEndedSession, revokeEndedSessions } from './endedSessions';
import { giveUpSignIn } from './hostedExchange';
import { closeHostedSession } from './hostedSession';
import { forgetStoredSession, readStoredSession } from './storedSession';
import { VTAWSStorage } from './VTAWSStorage';

const noteEnd = (): void => {
  noteEndedSession(readStoredSession()?.session.refreshToken.token);
  giveUpSignIn();
};

/** First of all at a log-out: whoever ends the app meanwhile is signed out all the same. */
export const leavePhone = async (): Promise<void> => {
  noteEnd();
  await VTAWSStorage.leave();
};

export const signOut = async (): Promise<void> => {
  await VTAWSStorage.sync().catch(() => undefined);
  noteEnd();
  forgetStoredSession();
  VTAWSStorage.stay();
  forgetCredentials();
  const endings = [revokeEndedSessions(), closeHostedSession(), VTAWSStorage.written()];
  for (const ending of await Promise.allSettled(endings)) {
    if (ending.status === 'rejected')
      console.warn('The cloud was not told of the sign-out:', describeError(ending.reason));
  }
};
