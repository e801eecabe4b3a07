/** Resolves after that many milliseconds, on a later turn of the event loop even for 0. */
export const waitms = (milliseconds: number): Promise<void> =>
  new Promise(resolve => setTimeout(resolve, milliseconds));
