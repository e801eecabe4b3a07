// What a screen says of the time, such as "9 minutes ago", ages while nothing else happens. One timer serves all.
import { useSyncExternalStore } from 'react';

const minuteMs = 60_000;
const owners = new Set<() => void>();
let timer: ReturnType<typeof setInterval> | undefined;

const listen = (owner: () => void) => {
  owners.add(owner);
  timer ??= setInterval(() => owners.forEach(look => look()), minuteMs);
  return () => {
    owners.delete(owner);
    if (owners.size > 0) return;
    clearInterval(timer);
    timer = undefined;
  };
};

/** Reads anew every minute, and draws its owner only when that gives something else. */
export const useByMinute = <Value extends string | number>(read: () => Value): Value =>
  useSyncExternalStore(listen, read);
