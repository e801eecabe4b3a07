// Gathers calls that come close together into one.
export interface DebounceOptions {
  /** Run at the first call of a burst. Off unless asked for. */
  leading?: boolean;
  /** Run once the burst is over, with its last arguments. On unless refused. */
  trailing?: boolean;
  /** Run at the latest this long after the first call of a burst that doesn't end. */
  maxWaitMs?: number;
}

export interface Debounced<Args extends unknown[]> {
  (...args: Args): void;
  cancel: () => void;
}

export const debounce = <Args extends unknown[]>(
  run: (...args: Args) => void,
  waitMs: number,
  { leading = false, trailing = true, maxWaitMs }: DebounceOptions = {},
): Debounced<Args> => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let limit: ReturnType<typeof setTimeout> | undefined;
  let waiting: Args | undefined;

  const cancel = () => {
    clearTimeout(timer);
    clearTimeout(limit);
    timer = limit = waiting = undefined;
  };

  const end = () => {
    const last = waiting;
    cancel();
    if (last) run(...last);
  };

  const call = (...args: Args) => {
    const isFirst = timer === undefined;
    clearTimeout(timer);
    timer = setTimeout(end, waitMs);
    if (isFirst && maxWaitMs !== undefined) limit = setTimeout(end, maxWaitMs);
    if (isFirst && leading) run(...args);
    else if (trailing) waiting = args;
  };

  return Object.assign(call, { cancel });
};
