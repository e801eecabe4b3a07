/*
 * Ends the watching while two touches are still on a bare event target, and expects the closing
 * false to be told.
 */
import { watchTwoFingers } from './twoFingers';

it('lets the screen scroll again when the chart goes while two fingers are on it', () => {
  const element = new EventTarget();
  const told: boolean[] = [];
  const end = watchTwoFingers(element as HTMLElement, isTouching => told.push(isTouching));
  element.dispatchEvent(Object.assign(new Event('touchstart'), { touches: [1, 2] }));
  end();
  expect(told).toEqual([true, false]);
});
