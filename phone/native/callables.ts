// What the app has registered for native code to call.
interface Emitter {
  emit: (name: string, ...payload: unknown[]) => void;
}
const callables: Record<string, { make: () => unknown; made?: unknown }> = {};

/** Made when it is first called. */
export const register = (name: string, make: () => unknown): void => void (callables[name] = { make });
export const callable = <T>(name: string): T | undefined => {
  const found = callables[name];
  if (found && !found.made) found.made = found.make();
  return found?.made as T | undefined;
};

/** An event of the phone itself, not of a view. */
export const emit: Emitter['emit'] = (name, ...payload) =>
  callable<Emitter>('RCTDeviceEventEmitter')?.emit(name, ...payload);
