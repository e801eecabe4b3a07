// Small values by name, and those that the system keeps locked.
import { soon } from '../tasks';
import { expoModules } from '../expoModules';
import { modules } from '../modules';
import { ask } from '../wire';

type Answer = (error: null, result?: unknown) => void;
const answering =
  (what: string) =>
  (data: unknown, answer: Answer): void => {
    const result = ask(what, data);
    soon(() => answer(null, result));
  };
modules.RNCAsyncStorage = {
  multiGet: answering('values.read'),
  multiSet: answering('values.write'),
  multiRemove: answering('values.remove'),
  getAllKeys: (answer: Answer) => answering('values.names')(undefined, answer),
  clear: (answer: Answer) => answering('values.remove')(ask('values.names'), answer),
};

const readSecret = (name: string) => ask('secrets.read', name);
const writeSecret = (value: string, name: string) => ask('secrets.write', { name, value });
expoModules.ExpoSecureStore = {
  getValueWithKeyAsync: readSecret,
  getValueWithKeySync: readSecret,
  setValueWithKeyAsync: writeSecret,
  setValueWithKeySync: writeSecret,
  deleteValueWithKeyAsync: (name: string) => ask('secrets.remove', name),
  WHEN_UNLOCKED_THIS_DEVICE_ONLY: 6,
};
