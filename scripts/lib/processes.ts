// Programs started beside this one, all ended with this process.
import { spawn, type ChildProcess, type SpawnOptions } from 'node:child_process';

const running = new Map<ChildProcess, { hasOwnGroup: boolean }>();

// A tool that starts others has a group of its own, so that none of them outlives it.
const signal = (child: ChildProcess, name: NodeJS.Signals) => {
  const known = running.get(child);
  if (!child.pid || !known) return;
  try {
    process.kill(known.hasOwnGroup ? -child.pid : child.pid, name);
  } catch {
    // The program has ended by itself meanwhile.
  }
};

export const startProgram = (command: string, args: string[], options: SpawnOptions = {}) => {
  const child = spawn(command, args, { stdio: 'inherit', detached: true, ...options });
  running.set(child, { hasOwnGroup: options.detached ?? true });
  child.once('exit', () => running.delete(child));
  return child;
};

export const endProgram = async (child: ChildProcess) => {
  if (child.exitCode !== null || child.signalCode !== null) return;
  const ended = new Promise<void>(resolve => child.once('exit', () => resolve()));
  signal(child, 'SIGTERM');
  const impatient = setTimeout(() => signal(child, 'SIGKILL'), 3000);
  await ended;
  clearTimeout(impatient);
};

export const endAllPrograms = () => Promise.all([...running.keys()].map(endProgram));

let ending = false;
export const isEnding = () => ending;

/** Ctrl-C, a closed terminal and a polite kill all end what was started here. */
export const endAllWithThisProcess = (alsoDo: () => unknown = () => {}) => {
  const end = (cause: NodeJS.Signals) => {
    if (ending) return;
    ending = true;
    void Promise.resolve(alsoDo())
      .then(endAllPrograms)
      .finally(() => process.exit(cause === 'SIGINT' ? 130 : 143));
  };
  for (const cause of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.on(cause, end);
  // npm runs scripts in a shell that doesn't pass signals on, so look whether that shell is still there.
  const parent = process.ppid;
  setInterval(() => process.ppid === parent || end('SIGHUP'), 500).unref();
  process.on('exit', () => running.forEach((_, child) => signal(child, 'SIGKILL')));
};
