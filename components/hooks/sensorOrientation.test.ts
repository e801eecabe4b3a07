/*
 * Checks how one motion sample becomes an orientation, or undefined when it should turn nothing.
 * The last argument picks the rule: on Android the angles decide, elsewhere the reported
 * orientation does.
 */
import { DeviceOrientation } from '@/core/phone/orientation';
import { orientationFromSample } from './sensorOrientation';

const { Portrait, UpsideDown, LeftLandscape, RightLandscape } = DeviceOrientation;

// A gamma of 0.5 is too askew for portrait at a beta of 0.7, but accepted at 1.2.
test.each([
  ['turned left', -1.2, 0.3, LeftLandscape],
  ['turned right', 1.2, 0.3, RightLandscape],
  ['lying flat', 0.02, 0.1, undefined],
  ['held up', 0.05, 0.7, Portrait],
  ['held up askew', 0.5, 0.7, undefined],
  ['upright, askew', 0.5, 1.2, Portrait],
  ['half turned, flat', 0.6, 0.3, undefined],
  ['upright on its side', 1.5, 1.2, RightLandscape],
  ['upright, tipped over backwards', 2.5, 1.2, Portrait],
])('an Android phone %s', (_how, gamma, beta, expected) => {
  // Android names the screen's own orientation, which must not count.
  expect(orientationFromSample({ orientation: UpsideDown, rotation: { alpha: 0, beta, gamma } }, true)).toBe(expected);
});

// Only portrait depends on beta here; landscape passes at the same 0.1 that refuses portrait.
test.each([
  ['landscape is taken as reported', RightLandscape, 0.1, RightLandscape],
  ['portrait is refused while the phone lies flat', Portrait, 0.1, undefined],
  ['portrait is taken while it stands', Portrait, 1.3, Portrait],
  ['an unknown value is ignored', 45 as never, 1.3, undefined],
])('elsewhere %s', (_what, orientation, beta, expected) => {
  expect(orientationFromSample({ orientation, rotation: { alpha: 0, beta, gamma: 0 } }, false)).toBe(expected);
});

test('a sample without angles or without orientation turns nothing', () => {
  expect(orientationFromSample({ orientation: LeftLandscape }, false)).toBeUndefined();
  // Even on Android, where its value does not count, the orientation has to be present.
  expect(orientationFromSample({ rotation: { alpha: 0, beta: 1.2, gamma: 0 } }, true)).toBeUndefined();
});
