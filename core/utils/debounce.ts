// Gathers calls that come close together into one.
export interface DebounceOptions {
  /** Run at the first call of a burst. Off unless asked for. */
  leading?: boolean;
  /** Run once the burst is over, with its last arguments. On unless refused. */
  trailing?: boolean;
}

export interface Debounced<Args extends unknown[]> {
  (...args: Args): void;
  cancel: () => void;
}

export const debounce = <Args extends unknown[]>(
  run: (...args: Args) => void,
  waitMs: number,
  { leading = false, trailing = true }: DebounceOptions = {},
): Debounced<Args> => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let waiting: Args | undefined;

  const end = () => {
    const last = waiting;
    timer = waiting = undefined;
    if (last) run(...last);
  };

  const call = (...args: Args) => {
    const isFirst = timer === undefined;
    clearTimeout(timer);
    timer = setTimeout(end, waitMs);
    if (isFirst && leading) run(...args);
    else if (trailing) waiting = args;
  };

  const cancel = () => {
    clearTimeout(timer);
    timer = waiting = undefined;
  };

  return Object.assign(call, { cancel });
};
