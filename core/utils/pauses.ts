const firstPauseMs = 5000;
const longestPauseMs = 60_000;

/** How long to wait before the cloud is asked again, after so many tries without an answer. */
export const pauseAfterMs = (failures: number): number => Math.min(firstPauseMs * 2 ** (failures - 1), longestPauseMs);
