// What native code does after that which runs now.
const tasks: (() => void)[] = [];
export const soon = (task: () => void): void => void tasks.push(task);

/** Does the next one; false when none waits. */
export const runTask = (): boolean => {
  const task = tasks.shift();
  task?.();
  return task !== undefined;
};
