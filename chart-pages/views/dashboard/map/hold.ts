const holdMs = 500;

/** One finger at a time: a new hold replaces the running one. */
export const holdTimer = () => {
  let timer = 0;
  return {
    start: (done: () => void) => {
      clearTimeout(timer);
      timer = window.setTimeout(done, holdMs);
    },
    stop: () => clearTimeout(timer),
  };
};
