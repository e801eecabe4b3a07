// Which wheels still turn. What they show isn't known to their owner before they rest.
const turning = new Set<object>();
let waiting: (() => void)[] = [];

export const turns = (wheel: object): void => void turning.add(wheel);

export const rests = (wheel: object): void => {
  turning.delete(wheel);
  if (turning.size > 0) return;
  const due = waiting;
  waiting = [];
  // By then the owner has been drawn with what the wheel told.
  due.forEach(act => void Promise.resolve().then(act));
};

/** For buttons that take what a wheel shows. */
export const afterTurning = (act: () => void): void => {
  if (turning.size === 0) act();
  else waiting = [act];
};
