// How the frame of the browser's cropper follows a finger. All values are shares of the picture, from 0 to 1.
import type { Area } from './jpeg';

/** What is dragged: the frame itself or one of its corners. */
export type Grip = 'frame' | 'nw' | 'ne' | 'sw' | 'se';

const smallest = 0.1;

const within = (value: number, least: number, most: number) => Math.min(Math.max(value, least), most);

export const dragArea = ({ x, y, width, height }: Area, grip: Grip, right: number, down: number): Area => {
  if (grip === 'frame')
    return { x: within(x + right, 0, 1 - width), y: within(y + down, 0, 1 - height), width, height };
  const edge = { left: x, top: y, right: x + width, bottom: y + height };
  if (grip.endsWith('w')) edge.left = within(x + right, 0, edge.right - smallest);
  else edge.right = within(edge.right + right, x + smallest, 1);
  if (grip.startsWith('n')) edge.top = within(y + down, 0, edge.bottom - smallest);
  else edge.bottom = within(edge.bottom + down, y + smallest, 1);
  return { x: edge.left, y: edge.top, width: edge.right - edge.left, height: edge.bottom - edge.top };
};
