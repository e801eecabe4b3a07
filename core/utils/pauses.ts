const firstPauseMs = 5000;
const longestPauseMs = 60_000;

/** Phones that lost the cloud together must not come back together: each waits its own share of a pause. */
export const ownShare = (pauseMs: number): number => pauseMs * (0.5 + Math.random() / 2);

/** How long to wait before the cloud is asked again, after so many tries without an answer. */
export const pauseAfterMs = (failures: number, longestMs = longestPauseMs): number =>
  ownShare(Math.min(firstPauseMs * 2 ** (failures - 1), longestMs));
