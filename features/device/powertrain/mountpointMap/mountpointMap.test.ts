/*
 * Checks the mount point map by running real actions through its reducer, without a store. Most
 * cases start from one "Motor" whose old places are A and B and whose new ones are A and C, so
 * that A is shared, B is lost and C is new.
 */
import type { StoreAction } from '@/core/reducer';
import { MountpointActions as Actions } from './actions';
import { mountpointMap } from './reducer';

/**
 * An undefined state with an unknown action type yields the reducer's initial state, from which
 * the actions are then applied in order.
 */
const after = (...actions: StoreAction[]) => actions.reduce(mountpointMap, mountpointMap(undefined, { type: '' }));

const add = Actions.addMountpoints({
  componentName: 'Motor',
  newMountpoints: [
    { name: 'A', isSelected: false },
    { name: 'C', isSelected: false },
  ],
  currentMountpoints: ['A', 'B'],
});

it('a place that both models have starts chosen and takes over itself', () => {
  expect(after(add).components[0]?.newMountpoints).toEqual([
    { name: 'A', isSelected: true, associatedName: 'A' },
    { name: 'C', isSelected: false, associatedName: '' },
  ]);
});

it('a second model keeps what the component has now', () => {
  const again = { componentName: 'Motor', newMountpoints: [{ name: 'D', isSelected: true }], currentMountpoints: [] };
  expect(after(add, Actions.addMountpoints(again)).components).toEqual([
    {
      componentName: 'Motor',
      newMountpoints: [{ name: 'D', isSelected: true, associatedName: '' }],
      currentMountpoints: ['A', 'B'],
    },
  ]);
});

it('choosing the same place twice ends the link', () => {
  const link = Actions.associateNameToNewMountpoint({
    componentName: 'Motor',
    mountpointName: 'C',
    associatedName: 'B',
  });
  // Index 1 is place C, the one that starts without a link.
  const linkOf = (...actions: StoreAction[]) => after(add, ...actions).components[0]?.newMountpoints[1]?.associatedName;
  expect([linkOf(link), linkOf(link, link)]).toEqual(['B', '']);
});

it('an unknown component changes nothing', () => {
  const state = after(add);
  // `toBe` compares identity: the reducer must return the very same state object, and an equal
  // copy would fail.
  for (const action of [
    Actions.selectNewMountpoint({ componentName: 'Pump', mountpointName: 'A' }),
    Actions.changeComponentName({ componentName: 'Pump', currentComponentIndex: 1 }),
  ])
    expect(mountpointMap(state, action)).toBe(state);
});
