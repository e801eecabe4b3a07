// Paints marks on a canvas of their own above the chart, so that moving them never draws the lines anew.
import { fontFamily } from '../../styles/palette';
import type { Mark } from './types';

/** Where the data stand on the canvas, in CSS pixels. */
export interface Scale {
  left: number;
  top: number;
  width: number;
  height: number;
  toX: (x: number) => number;
  toY: (y: number) => number;
}

interface Box {
  left: number;
  right: number;
  top: number;
  bottom: number;
}

const lineHeight = 12;
const overlaps = (one: Box, other: Box) =>
  one.left < other.right && other.left < one.right && one.top < other.bottom && other.top < one.bottom;

/** Writes a text centred over a place. Where another one stands, a measure goes below it and others are left out. */
const writer = (pen: CanvasRenderingContext2D, { left, top, width }: Scale) => {
  const taken: Box[] = [];
  return (text: string, x: number, bottom: number, colour: string, isMeasure = false) => {
    const lines = text.split('\n');
    const half = Math.max(...lines.map(line => pen.measureText(line).width)) / 2 + 3;
    const middle = Math.min(Math.max(x, left + half), left + width - half);
    const high = Math.max(top, bottom - lines.length * lineHeight);
    const box = { left: middle - half, right: middle + half, top: high, bottom: high + lines.length * lineHeight };
    const isTaken = () => taken.some(other => overlaps(box, other));
    while (isMeasure && isTaken()) {
      box.top += lineHeight;
      box.bottom += lineHeight;
    }
    if (isTaken()) return;
    taken.push(box);
    pen.fillStyle = 'rgba(255,255,255,.82)';
    pen.fillRect(box.left, box.top, box.right - box.left, box.bottom - box.top);
    pen.fillStyle = colour;
    lines.forEach((line, place) => pen.fillText(line, middle, box.top + (place + 1) * lineHeight - 2.5));
  };
};

const drawUpright = (pen: CanvasRenderingContext2D, scale: Scale, x: number, colour: string, isDashed = false) => {
  pen.strokeStyle = colour;
  pen.setLineDash(isDashed ? [4, 3] : []);
  pen.beginPath();
  pen.moveTo(x, scale.top);
  pen.lineTo(x, scale.top + scale.height);
  pen.stroke();
};

const drawDot = (pen: CanvasRenderingContext2D, x: number, y: number, colour: string) => {
  pen.beginPath();
  pen.arc(x, y, 3.5, 0, Math.PI * 2);
  pen.fillStyle = colour;
  pen.fill();
  pen.strokeStyle = '#fff';
  pen.setLineDash([]);
  pen.stroke();
};

const drawStretch = (pen: CanvasRenderingContext2D, scale: Scale, from: number, to: number, colour: string) => {
  const left = Math.max(scale.left, from);
  const right = Math.min(scale.left + scale.width, to);
  if (right <= left) return;
  pen.globalAlpha = 0.16;
  pen.fillStyle = colour;
  pen.fillRect(left, scale.top, Math.max(2, right - left), scale.height);
  pen.globalAlpha = 1;
};

const heightOf = ({ y }: { y: number }, { toY, top, height }: Scale) => Math.min(Math.max(toY(y), top), top + height);

const isInView = ({ left, width }: Scale, x: number) => x >= left - 0.5 && x <= left + width + 0.5;

const draw = (pen: CanvasRenderingContext2D, mark: Mark, scale: Scale) => {
  if (mark.kind === 'stretch') drawStretch(pen, scale, scale.toX(mark.from), scale.toX(mark.to), mark.colour);
  else if (!isInView(scale, scale.toX(mark.x))) return;
  else if (mark.kind === 'upright') drawUpright(pen, scale, scale.toX(mark.x), mark.colour, mark.isDashed);
  else drawDot(pen, scale.toX(mark.x), heightOf(mark, scale), mark.colour);
};

/** Where a mark's label is centred, and where it ends below; null out of view. */
const labelPlace = (mark: Mark, scale: Scale): [x: number, bottom: number] | null => {
  const high = scale.top + lineHeight;
  if (mark.kind === 'stretch') {
    const [from, to] = [
      Math.max(scale.left, scale.toX(mark.from)),
      Math.min(scale.left + scale.width, scale.toX(mark.to)),
    ];
    return to > from ? [(from + to) / 2, high] : null;
  }
  const x = scale.toX(mark.x);
  if (!isInView(scale, x)) return null;
  return [x, mark.kind === 'dot' ? heightOf(mark, scale) - 6 : high];
};

export const paintMarks = (pen: CanvasRenderingContext2D, marks: readonly Mark[], scale: Scale): void => {
  pen.font = `10.5px ${fontFamily}`;
  pen.textAlign = 'center';
  pen.lineWidth = 1.2;
  const isStretch = ({ kind }: Mark) => kind === 'stretch';
  for (const mark of marks.filter(isStretch)) draw(pen, mark, scale);
  for (const mark of marks.filter(other => !isStretch(other))) draw(pen, mark, scale);
  const write = writer(pen, scale);
  for (const mark of marks) {
    const place = mark.label ? labelPlace(mark, scale) : null;
    const isMeasure = mark.kind === 'upright' && mark.isMeasure;
    if (mark.label && place) write(mark.label, ...place, mark.kind === 'stretch' ? '#4b5158' : mark.colour, isMeasure);
  }
};
