const stalledAfterMs = 60_000;

/** Transfers take as long as they take, but not for ever: ends one that nothing has moved of for a minute. */
export const watchForStall = (end: () => void): { moves: () => void; stop: () => void } => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const stop = () => clearTimeout(timer);
  const moves = () => {
    stop();
    timer = setTimeout(end, stalledAfterMs);
  };
  moves();
  return { moves, stop };
};
