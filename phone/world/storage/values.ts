// Small values by name, and those that the system keeps locked.
import type { Handlers } from '../wire';

export const createValues = (): Handlers => {
  const values = new Map<string, string>();
  const secrets = new Map<string, string>();
  return {
    'values.read': (names: string[]) => names.map(name => [name, values.get(name) ?? null]),
    'values.write': (pairs: [string, string][]) => pairs.forEach(([name, value]) => values.set(name, value)),
    'values.remove': (names: string[]) => names.forEach(name => values.delete(name)),
    'values.names': () => [...values.keys()],
    'secrets.read': (name: string) => secrets.get(name),
    'secrets.write': ({ name, value }: { name: string; value: string }) => void secrets.set(name, value),
    'secrets.remove': (name: string) => void secrets.delete(name),
  };
};
