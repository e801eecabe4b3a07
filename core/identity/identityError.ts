/** A refusal of the identity service; the app tells refusals apart by `code`. */
export class IdentityError extends Error {
  constructor(
    readonly code: string,
    message: string,
  ) {
    super(message);
    this.name = code;
  }
}

const unanswered = ['NetworkError', 'UnknownError', 'InternalErrorException', 'TooManyRequestsException'];

/** The user pool has judged nothing: no network on the way there, no service at its end, or one that has fallen over. */
export const isUnanswered = (error: unknown): boolean =>
  unanswered.includes((error as { code?: string } | undefined)?.code ?? '');

/** What the store keeps of a refusal; a failure on the way there may lack either. */
export type IdentityRefusal = Partial<Pick<IdentityError, 'code' | 'message'>>;
