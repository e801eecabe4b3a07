/*
 * Draws the floor and both scales in CSS pixels onto a context that the caller has already cleared
 * and scaled. The first and last row give the floor its corners, and each x tick is placed on
 * both, so the grid lines follow the tilt and turn of the view. Grid, outline and labels are
 * painted in that order, later strokes covering earlier ones. Both ranges must have a width above
 * zero, because places are found by dividing by it.
 */
import { axisNumber } from '../../records/axisNumber';
import { fontFamily, ink } from '../../styles/palette';
import type { Row } from './projection';
import type { Range } from './spectra';
import { ticksOf } from '../../format/ticks';

interface AxesInput {
  rows: readonly Row[];
  x: Range;
  y: Range;
  xUnit: string;
  yUnit: string;
}

/** The floor that the lines stand on, a scale along its front edge and one up its front left corner. */
export const drawAxes = (context: CanvasRenderingContext2D, { rows, x, y, xUnit, yUnit }: AxesInput): void => {
  // With a single spectrum both are the same row and the floor shrinks to a line. With none,
  // nothing is drawn.
  const front = rows[0];
  const back = rows.at(-1);
  if (!front || !back) return;
  const placeOf = (row: Row, value: number) => row.left + ((value - x.min) / (x.max - x.min)) * row.width;
  context.font = `11px ${fontFamily}`;
  context.lineWidth = 1;

  const line = (colour: string, ...points: [number, number][]) => {
    context.strokeStyle = colour;
    context.beginPath();
    // The half pixel centres a line of width 1 on a pixel row instead of blurring it over two. On
    // a fresh path the first lineTo only sets the starting point.
    for (const [left, top] of points) context.lineTo(Math.round(left) + 0.5, Math.round(top) + 0.5);
    context.stroke();
  };

  // Asks for about one tick per 76 pixels: a front edge of 380 gives 5.
  const xTicks = ticksOf(x, front.width / 76);
  for (const tick of xTicks) line(ink.grid, [placeOf(front, tick), front.base], [placeOf(back, tick), back.base]);
  line(
    ink.line,
    [front.left, front.base],
    [front.left + front.width, front.base],
    [back.left + back.width, back.base],
    [back.left, back.base],
    [front.left, front.base],
  );

  context.fillStyle = ink.quiet;
  context.textAlign = 'center';
  context.textBaseline = 'top';
  for (const tick of xTicks) {
    line(ink.quiet, [placeOf(front, tick), front.base], [placeOf(front, tick), front.base + 4]);
    context.fillText(axisNumber(tick), placeOf(front, tick), front.base + 7);
  }
  context.fillText(`Frequency (${xUnit})`, front.left + front.width / 2, front.base + 24);

  const top = front.base - front.height;
  line(ink.quiet, [front.left, front.base], [front.left, top]);
  context.textAlign = 'right';
  context.textBaseline = 'middle';
  for (const tick of ticksOf(y, front.height / 64)) {
    // For a range of 0 to 10, a base of 451 and a height of 200, the tick 5 lands at 351.
    const height = front.base - ((tick - y.min) / (y.max - y.min)) * front.height;
    line(ink.quiet, [front.left - 4, height], [front.left, height]);
    context.fillText(axisNumber(tick), front.left - 7, height);
  }
  context.textAlign = 'left';
  context.textBaseline = 'bottom';
  // The lower bounds keep the unit on the canvas when the margins are small: a left edge of 30
  // would give -14, so 6 is used.
  context.fillText(yUnit, Math.max(6, front.left - 44), Math.max(14, top - 6));
};
