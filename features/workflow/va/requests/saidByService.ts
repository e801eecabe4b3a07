import { serverMessage } from '@/core/utils/serverMessage';
import type { StoreAction } from '@/core/reducer';
import { type Creator, madeBy } from '@/core/sagas/operation';

/** What the service said of a failure, if it said anything. */
export const reasonOf = (failure: unknown): string | undefined => serverMessage(failure) || undefined;

/** A failure for the store that says what the service said, and not what the user has read already. */
export const saidByService = <Failed extends StoreAction>(fails: Creator<[error?: string], Failed>) =>
  madeBy(fails as never, (_told: string, _request: unknown, failure: unknown) => fails(reasonOf(failure)) as never);
