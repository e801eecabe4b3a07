import { setTimeout as pause } from 'node:timers/promises';
import type { Device } from '../device';
import { findReachable, type Missed, type Reached } from '../screen/finding';
import { isPlaced, isScroller, pathOf, type PlacedView } from '../screen/views';

const patienceMs = 20_000;
/** For what the cloud or a sensor answers. */
export const longPatienceMs = 60_000;

/** Slides whatever scrolls around a view until it lies in its middle. */
const bringIntoView = async (device: Device, { tag }: PlacedView) => {
  const { screen } = device;
  for (const scroller of pathOf(screen.view(tag)).slice(1).filter(isScroller)) {
    const [target, frame] = [screen.view(tag), screen.view(scroller.tag)];
    if (!isPlaced(target) || !isPlaced(frame)) return;
    const { x, y } = frame.scrolled ?? { x: 0, y: 0 };
    const aside = target.box.pageX + target.box.width / 2 - frame.box.pageX - frame.box.width / 2;
    const below = target.box.pageY + target.box.height / 2 - frame.box.pageY - frame.box.height / 2;
    screen.scrollTo(frame, frame.props.horizontal ? { x: x + aside, y } : { x, y: y + below });
  }
  await device.settle(100, 1500);
};

const findNow = async (device: Device, name: string) => {
  const found = findReachable(device.screen, name);
  if (found.hit || !found.found) return found;
  await bringIntoView(device, found.found);
  return findReachable(device.screen, name);
};

const reasonOf = (name: string, { found, cover }: Missed) => {
  if (!found) return `Not there: ${name}`;
  return cover ? `Covered by ${cover}: ${name}` : `There, but out of sight: ${name}`;
};

/** What a finger reaches, scrolled to and waited for. */
export const find = async (device: Device, name: string, limitMs = patienceMs): Promise<Reached> => {
  const end = Date.now() + limitMs;
  for (;;) {
    if (!device.isRunning()) throw new Error('The app does not run');
    const found = await findNow(device, name);
    if (found.hit) return found;
    if (Date.now() > end) throw new Error(reasonOf(name, found));
    await pause(100);
  }
};

export const waitUntilGone = async (device: Device, name: string): Promise<void> => {
  const end = Date.now() + longPatienceMs;
  while (findReachable(device.screen, name).hit) {
    if (Date.now() > end) throw new Error(`Still there: ${name}`);
    await pause(100);
  }
};
