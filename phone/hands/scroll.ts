import type { Device } from '../device';
import { viewAt } from '../screen/touching';
import { isPlaced, isScroller, pathOf, type PlacedView } from '../screen/views';
import { find } from './find';

const directions: Record<string, { x: number; y: number }> = {
  down: { x: 0, y: 1 },
  up: { x: 0, y: -1 },
  right: { x: 1, y: 0 },
  left: { x: -1, y: 0 },
};

/** What a finger would scroll: under the given view, or around the middle of the screen. */
const findScroller = async (device: Device, isSideways: boolean, name?: string) => {
  const { width, height } = device.phone.screen;
  const under = name
    ? [(await find(device, name)).hit]
    : [0.5, 0.7, 0.3].map(part => viewAt(device.screen, { x: width / 2, y: height * part }));
  return under
    .flatMap(pathOf)
    .find(
      (view): view is PlacedView => isPlaced(view) && isScroller(view) && Boolean(view.props.horizontal) === isSideways,
    );
};

export const scroll = async (device: Device, direction = 'down', points = '', name?: string): Promise<void> => {
  const step = directions[direction];
  if (!step) throw new Error(`Scroll ${Object.keys(directions).join(', ')}?`);
  const scroller = await findScroller(device, step.x !== 0, name);
  if (!scroller) throw new Error('Nothing scrolls that way');
  const { x, y } = scroller.scrolled ?? { x: 0, y: 0 };
  const far = Number(points) || (step.x ? scroller.box.width : scroller.box.height) * 0.8;
  device.sendEvent(scroller.tag, 'topScrollBeginDrag', { contentOffset: { x, y } });
  const reached = device.screen.scrollTo(scroller, { x: x + step.x * far, y: y + step.y * far });
  for (const event of ['topScrollEndDrag', 'topMomentumScrollBegin', 'topMomentumScrollEnd'])
    device.sendEvent(scroller.tag, event, reached ?? { contentOffset: { x, y } });
  await device.settle();
};
