// What the note at a pressed point says, and where it stands.
import { readingText, shortNumber } from '../../format/numbers';
import type { Scene } from './painter';
import type { Picked } from './pickLine';
import type { Range } from './spectra';

/** Shows tiny values as 0, because they are only rounding errors. */
const visible = (value: number, { max }: Range): number => (Math.abs(value) < max * 1e-6 ? 0 : value);

type Units = Pick<Scene, 'x' | 'y' | 'xUnit' | 'yUnit'>;

export const noteTexts = ({ x, y }: Pick<Picked, 'x' | 'y'>, scene: Units) => ({
  reading: readingText(visible(y, scene.y), scene.yUnit),
  place: `${shortNumber(visible(x, scene.x))} ${scene.xUnit}`,
});

/**
 * Where the note begins, and by which share of its own width it is moved to the left. The further right the point, the
 * more: so the note always stays inside the chart.
 */
export const notePlace = (pointLeft: number, chartWidth: number) => {
  const left = Math.min(Math.max(pointLeft, 0), chartWidth);
  return { left, share: left / chartWidth };
};
