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

/** Nothing that the user pool itself has said: no network on the way there, or no service at its end. */
export const isUnanswered = (error: unknown): boolean =>
  ['NetworkError', 'UnknownError'].includes((error as { code?: string } | undefined)?.code ?? '');

/** What the store keeps of a refusal; a failure on the way there may lack either. */
export type IdentityRefusal = Partial<Pick<IdentityError, 'code' | 'message'>>;
