import { setTimeout as pause } from 'node:timers/promises';
import type { Device } from '../device';
import { viewAt } from '../screen/touching';
import { isField, isPage, pathOf, type PlacedView, type Point } from '../screen/views';
import { find } from './find';

const shortMs = 60;
export const longMs = 900;

const touch = async (device: Device, hit: PlacedView, { x, y }: Point, heldMs: number) => {
  const finger = () => ({
    identifier: 0,
    pageX: x,
    pageY: y,
    screenX: x,
    screenY: y,
    locationX: x - hit.box.pageX,
    locationY: y - hit.box.pageY,
    target: hit.tag,
    timestamp: Date.now(),
    force: 1,
  });
  const tell = (type: string, down: object[]) => {
    const own = finger();
    const touches = { touches: down, changedTouches: [own], targetTouches: down };
    device.sendEvent(hit.tag, type, { ...own, ...touches }, true);
  };
  tell('topTouchStart', [finger()]);
  await pause(heldMs);
  tell('topTouchEnd', []);
};

/** Some buttons are drawn by the gesture library, which hears its own events only. */
const gestureOf = (device: Device, hit: PlacedView) =>
  pathOf(hit)
    .filter(({ view }) => view.endsWith('Button'))
    .map(({ tag }) => device.gestures.get(tag))
    .find(gesture => gesture !== undefined);

const pressAt = async (device: Device, hit: PlacedView, point: Point, heldMs: number) => {
  const gesture = gestureOf(device, hit);
  if (hit.view.endsWith('Switch'))
    return device.sendEvent(hit.tag, 'topChange', { value: !(hit.props.value ?? hit.props.on) }, true);
  if (isPage(hit)) return device.browser.press(hit.tag, point.x - hit.box.pageX, point.y - hit.box.pageY);
  if (gesture !== undefined) return device.tell('tap', { tag: gesture, ...point });
  return touch(device, hit, point, heldMs);
};

export const press = async (device: Device, name: string, heldMs = shortMs): Promise<void> => {
  const { view, hit, point } = await find(device, name);
  await pressAt(device, hit, point, heldMs);
  if (isField(view)) device.focus(view.tag);
  await device.settle();
};

/** Both taps meet the same view: a busy app hears of the second one after the first has changed the screen. */
export const pressTwice = async (device: Device, name: string): Promise<void> => {
  const { hit, point } = await find(device, name);
  for (let count = 0; count < 2; count += 1) await pressAt(device, hit, point, 0);
  await device.settle();
};

/** Whatever lies there. */
export const tap = async (device: Device, point: Point): Promise<void> => {
  const hit = viewAt(device.screen, point);
  if (!hit) throw new Error('Nothing there');
  await pressAt(device, hit, point, shortMs);
  if (isField(hit)) device.focus(hit.tag);
  await device.settle();
};
