import type { Device } from '../device';
import { viewAt } from '../screen/touching';
import { isPage, isPlaced, isScroller, pathOf, type PlacedView, type Point } from '../screen/views';
import { find } from './find';

const directions: Record<string, Point> = {
  down: { x: 0, y: 1 },
  up: { x: 0, y: -1 },
  right: { x: 1, y: 0 },
  left: { x: -1, y: 0 },
};

/** Where a finger would drag: on the named view, or around the middle of the screen. */
const findPlaces = async (device: Device, name?: string): Promise<[PlacedView, Point][]> => {
  if (name) {
    const { hit, point } = await find(device, name);
    return [[hit, point]];
  }
  const { width, height } = device.phone.screen;
  return [0.5, 0.7, 0.3].flatMap((part): [PlacedView, Point][] => {
    const point = { x: width / 2, y: height * part };
    const hit = viewAt(device.screen, point);
    return hit ? [[hit, point]] : [];
  });
};

const scrollView = (device: Device, scroller: PlacedView, { x: right, y: below }: Point) => {
  const { x, y } = scroller.scrolled ?? { x: 0, y: 0 };
  device.sendEvent(scroller.tag, 'topScrollBeginDrag', { contentOffset: { x, y } });
  const reached = device.screen.scrollTo(scroller, { x: x + right, y: y + below });
  for (const event of ['topScrollEndDrag', 'topMomentumScrollBegin', 'topMomentumScrollEnd'])
    device.sendEvent(scroller.tag, event, reached ?? { contentOffset: { x, y } });
};

/** A web page moves its own contents first, then the list around it. */
const drag = async (device: Device, [hit, point]: [PlacedView, Point], step: Point, points: number) => {
  const by = ({ box }: PlacedView) => {
    const far = points || (step.x ? box.width : box.height) * 0.8;
    return { x: step.x * far, y: step.y * far };
  };
  const within = { x: point.x - hit.box.pageX, y: point.y - hit.box.pageY };
  if (isPage(hit) && (await device.browser.scroll(hit.tag, within, by(hit)))) return true;
  const isSideways = step.x !== 0;
  const scroller = pathOf(hit).find(view => isScroller(view) && Boolean(view.props.horizontal) === isSideways);
  if (!isPlaced(scroller)) return false;
  scrollView(device, scroller, by(scroller));
  return true;
};

export const scroll = async (device: Device, direction = 'down', points = '', name?: string): Promise<void> => {
  const step = directions[direction];
  if (!step) throw new Error(`Scroll ${Object.keys(directions).join(', ')}?`);
  for (const place of await findPlaces(device, name))
    if (await drag(device, place, step, Number(points))) return device.settle();
  throw new Error('Nothing scrolls that way');
};
