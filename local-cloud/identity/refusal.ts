/** The user pool's clients tell refusals apart by this code. */
export class PoolRefusal extends Error {
  constructor(
    readonly code: string,
    message: string,
  ) {
    super(message);
  }
}
