// Who covers the screens. A screen may wake or open below a cover, and is then newer than that.
import type { BackKeyFloor } from './backKey.types';

interface Cover {
  handler: () => boolean;
  floor: BackKeyFloor;
}

let covers: readonly Cover[] = [];

export const enterFloor = (handler: () => boolean, floor: BackKeyFloor): (() => void) => {
  if (floor === 'screen') return () => undefined;
  const cover = { handler, floor };
  covers = [...covers, cover];
  return () => {
    covers = covers.filter(other => other !== cover);
  };
};

export const topCover = (): (() => boolean) | undefined =>
  (covers.findLast(({ floor }) => floor === 'layer') ?? covers.at(-1))?.handler;
