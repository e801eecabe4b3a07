export interface Shake {
  /** Calls the handler at every jolt of a shake; callers gather the burst. */
  listenToShake(handler: () => void): () => void;
}

/** Well above what walking or a dropped hand gives. In multiples of the earth's pull. */
export const shakeForce = 2.2;
