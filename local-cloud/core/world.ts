// The records of the sample world. Each feature builds its own on first use, so that a reset costs
// nothing until somebody looks, and one feature's records can be built from another's.
export type WorldSize = 'small' | 'large';

let size: WorldSize = 'small';
let generation = 0;

export const worldSize = () => size;
/** Tells work that was put off whether the world it was meant for still stands. */
export const worldGeneration = () => generation;

export function resetWorld(nextSize: WorldSize = size) {
  size = nextSize;
  generation += 1;
}

/** `const sensors = inWorld(() => makeSensors())`, then `sensors()` wherever they are read or changed. */
export function inWorld<T>(make: () => T): () => T {
  let builtIn = -1;
  let records: T;
  return () => {
    if (builtIn !== generation) {
      records = make();
      builtIn = generation;
    }
    return records;
  };
}
