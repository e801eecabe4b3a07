// What React Native finds in its engine besides modules.
import { register } from './callables';
import { startTimer } from './clock';
import { engine, idle, provide } from './engine';
import { moduleOf } from './modules';
import { complain, crash, plain, tell } from './wire';

/**
 * React Native takes true as a sign that the error has been dealt with and doesn't report it
 * again.
 */
const handleError = (error: unknown, isFatal: boolean) => {
  if (isFatal) crash(error);
  else complain('Error:', error);
  return true;
};
const answers = {
  RN$Bridgeless: true,
  RN$useAlwaysAvailableJSErrorHandling: false,
  RN$isRuntimeReady: () => true,
  RN$hasHandledFatalException: () => false,
  RN$notifyOfFatalException: idle,
  RN$inExceptionHandler: () => false,
  RN$registerExceptionListener: idle,
  RN$handleException: handleError,
  RN$registerCallableModule: register,
  nativeModuleProxy: new Proxy(
    {},
    { get: (_, name) => (typeof name === 'string' ? moduleOf(name) : undefined), has: () => true },
  ),
  nativePerformanceNow: engine.__now,
  nativeLoggingHook: (text: unknown, level: number) => tell('console', { text: String(text), level }),
};
// Each entry becomes a global of its own. `answers` is still used below, where the watched console
// calls `nativeLoggingHook` directly.
for (const [name, value] of Object.entries(answers)) provide(name, value);

/** Errors that the engine catches last. */
provide('__report', (text: string) => complain('Thrown:', text));

interface Hermes {
  enablePromiseRejectionTracker: (options: object) => void;
}
(globalThis as unknown as { HermesInternal: Hermes }).HermesInternal.enablePromiseRejectionTracker({
  allRejections: true,
  // The first argument is the tracker's number for the promise, which isn't needed here.
  onUnhandled: (_: number, error: unknown) => complain('Nobody handles:', error),
  onHandled: idle,
});

type Write = (...args: unknown[]) => void;
type Console = Record<string, Write>;
/**
 * The numbers are the levels that `nativeLoggingHook` passes on: `info` counts like `log`, and
 * `console.warn` arrives as 2.
 */
const levels: Record<string, number> = { debug: 0, log: 0, info: 0, warn: 2, error: 3 };
/** Whoever takes the place of a method later (the app writes its log to a file) is heard, too. */
const watchConsole = (console: Console) => {
  for (const [name, level] of Object.entries(levels)) {
    // The method found at first stays unwrapped: React Native's console calls the logging hook by
    // itself, and wrapping it would tell each line twice. Each name has its own `current`.
    let current = console[name];
    const listen =
      (own: Write): Write =>
      (...args) => {
        // Told before the app's method runs, so the line is heard even if that method throws.
        answers.nativeLoggingHook(args.map(plain).join(' '), level);
        own(...args);
      };
    // An accessor in place of a plain value, so that a later `console.log = ...` runs the setter,
    // which wraps the new method.
    Object.defineProperty(console, name, {
      configurable: true,
      enumerable: true,
      get: () => current,
      set: (own: Write) => {
        current = listen(own);
      },
    });
  }
};
let currentConsole: Console | undefined;
// The console is put in place by code that runs later. The setter catches that moment and starts
// watching; until then `console` is undefined.
Object.defineProperty(globalThis, 'console', {
  configurable: true,
  get: () => currentConsole,
  set: (console: Console) => {
    currentConsole = console;
    watchConsole(console);
  },
});

interface Task {
  callback: ((isOver: boolean) => unknown) | null;
}
/**
 * The priority doesn't change the order here; it is merely handed on to the rest of the work.
 */
const schedule = (priority: number, callback: Task['callback']): Task => {
  const task: Task = { callback };
  startTimer(() => {
    // The callback is read when the timer fires, so a task canceled in between does nothing.
    // `false` says that its time isn't over.
    const more = task.callback?.(false);
    // A function as the answer is the remaining work, and gets a timer of its own so that other
    // tasks can run in between.
    if (typeof more === 'function') schedule(priority, more as Task['callback']);
  });
  return task;
};
provide('nativeRuntimeScheduler', {
  unstable_scheduleCallback: schedule,
  // The timer keeps running; emptying the task is what makes it harmless.
  unstable_cancelCallback: (task: Task) => void (task.callback = null),
  // With no call to yield, React works on within one callback until it is done.
  unstable_shouldYield: () => false,
  unstable_requestPaint: idle,
  unstable_now: engine.__now,
  // 3 is the `unstable_NormalPriority` below; the two have to agree.
  unstable_getCurrentPriorityLevel: () => 3,
  unstable_ImmediatePriority: 1,
  unstable_UserBlockingPriority: 2,
  unstable_NormalPriority: 3,
  unstable_LowPriority: 4,
  unstable_IdlePriority: 5,
});
