import { getMainOrientationNumber, getOrientationMapFromId } from '@/core/records/orientation';
import { directions, orientationToShow, orientationViewerMap } from './orientationTable';
import { type Axes, axesOf, turnAxes, turns } from './turns';

it('turns one rigid body: every arrow of every picture is the same quarter turn', () => {
  for (const entry of orientationViewerMap)
    for (const direction of directions)
      expect([entry.id, direction, axesOf(entry[direction])]).toEqual([
        entry.id,
        direction,
        turnAxes(axesOf(entry.id), turns[direction]),
      ]);
  expect(new Set(orientationViewerMap.map(({ id }) => JSON.stringify(axesOf(id)))).size).toBe(24);
});

const alongWith = (axes: Axes, place: 0 | 1 | 2) =>
  (['X', 'Y', 'Z'] as const).find(name => Math.abs(axes[name][place]) === 1);

it.each(orientationViewerMap.map(({ id }) => id))('shows in %s the axes that its profile will name', id => {
  const { Axial, Horizontal, Vertical } = getOrientationMapFromId(getMainOrientationNumber(id));
  const axes = axesOf(id);
  expect([alongWith(axes, 2), alongWith(axes, 0), alongWith(axes, 1)]).toEqual([Axial, Horizontal, Vertical]);
});

it.each([undefined, '7.1', '1.1'])('shows the usual way for %p', id => expect(orientationToShow(id).id).toBe('1.1'));
