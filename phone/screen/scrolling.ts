import { isPlaced, type PlacedView, type Point, type View } from './views';

const nothing = { width: 0, height: 0 };
/** On iOS the indicator of a pulled list comes before its contents. */
const contentOf = (view: View) => view.children.filter(isPlaced).at(-1)?.box ?? nothing;
const within = (value: number, most: number) => Math.max(0, Math.min(value, Math.max(0, most)));

/** The place nearest to the wanted one that its contents allow. */
export const scrollableTo = (view: PlacedView, wanted: Partial<Point>): Point => {
  const { width, height } = contentOf(view);
  return { x: within(wanted.x ?? 0, width - view.box.width), y: within(wanted.y ?? 0, height - view.box.height) };
};

export const scrollEvent = (view: PlacedView, contentOffset: Point) => {
  const { width, height } = contentOf(view);
  return {
    contentOffset,
    contentSize: { width, height },
    layoutMeasurement: { width: view.box.width, height: view.box.height },
    contentInset: { top: 0, left: 0, bottom: 0, right: 0 },
    zoomScale: 1,
    velocity: { x: 0, y: 0 },
  };
};
