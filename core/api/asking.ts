// What is read for a question ends with it: phones send few requests to a host at once, and those of a screen that was
// left would hold up those of the next.
let present: AbortSignal | undefined;

/** Reads that begin in this call end with the question. */
export const askFor = <Answer>(end: AbortSignal | undefined, send: () => Answer): Answer => {
  const before = present;
  present = end;
  try {
    return send();
  } finally {
    present = before;
  }
};

export const endOfQuestion = (): AbortSignal | undefined => present;
