/** A connection that nobody answers opens never. */
const opensWithinMs = 30_000;
/** The cloud itself closes one that was silent for ten minutes: if it didn't, nobody is there. */
const longestSilenceMs = 630_000;

/** Notices a websocket that has died without a word. Messages come by the hundred, so they share one timer. */
export const watchForSilence = (end: (heardLastMs: number) => void) => {
  let heardLastMs = Date.now();
  let patienceMs = opensWithinMs;
  const look = (): void => {
    const restMs = heardLastMs + patienceMs - Date.now();
    if (restMs > 0) timer = setTimeout(look, restMs);
    else end(heardLastMs);
  };
  let timer = setTimeout(look, patienceMs);
  return {
    hears: () => {
      heardLastMs = Date.now();
      patienceMs = longestSilenceMs;
    },
    stop: () => clearTimeout(timer),
  };
};
