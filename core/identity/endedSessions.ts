// Sessions whose users have left, but of which the cloud couldn't be told yet. Until then their tokens stay on the phone,
// kept like those of a session.
import { callUserPoolAsClient } from './configuration';
import { isUnanswered } from './identityError';
import { readStoredSession } from './storedSession';
import { VTAWSStorage } from './VTAWSStorage';

const key = 'endedSessions';

const readTokens = (): string[] => JSON.parse(VTAWSStorage.getItem(key) ?? '[]') as string[];

const keepTokens = (tokens: readonly string[]): void => {
  if (tokens.length > 0) VTAWSStorage.setItem(key, JSON.stringify(tokens));
  else VTAWSStorage.removeItem(key);
};

export const hasEnded = (refreshToken: string): boolean => readTokens().includes(refreshToken);

export const noteEndedSession = (refreshToken: string | undefined): void => {
  if (refreshToken && !hasEnded(refreshToken)) keepTokens([...readTokens(), refreshToken]);
};

/** A session that the pool refuses to end is none any more. */
const revoke = async (Token: string): Promise<void> => {
  await callUserPoolAsClient('RevokeToken', { Token }).catch((error: unknown) => {
    if (isUnanswered(error)) throw error;
  });
  if (hasEnded(Token)) keepTokens(readTokens().filter(other => other !== Token));
};

/** Fails when the pool didn't answer. A log-out that still runs needs its session, and ends it last. */
export const revokeEndedSessions = async (): Promise<void> => {
  await VTAWSStorage.sync().catch(() => undefined);
  const present = readStoredSession()?.session.refreshToken.token;
  await Promise.all(
    readTokens()
      .filter(token => token !== present)
      .map(revoke),
  );
};
