/*
 * Holds, per component, a list of mount points with a tick and an associated name for each.
 * addMountpoints builds that list through startOf and has to come before the tick and association
 * actions, which leave the state untouched for an unknown component. Those edits pass through
 * changeComponent, which finds the component by name, and changeNamed, which finds the mount point
 * within it. Renaming a component goes by index instead.
 */
import { reducerOf } from '@/core/reducer';
import { type AddMountpointsType, MountpointActions as Actions, type NewMountpointsType } from './actions';

export interface ComponentMountpointsType {
  componentName: string;
  newMountpoints: NewMountpointsType[];
  currentMountpoints: string[];
}

export interface MountpointsState {
  components: ComponentMountpointsType[];
}

const initialState: MountpointsState = { components: [] };

/** A mount point that both models have is ticked from the start and takes over its own sensor. */
const startOf = ({ newMountpoints, currentMountpoints }: AddMountpointsType): NewMountpointsType[] =>
  newMountpoints.map(({ name, isSelected }) => {
    const isCurrent = currentMountpoints.includes(name);
    // With currentMountpoints ['A'], an unticked A becomes ticked with associatedName 'A', while
    // an unticked B stays unticked with ''.
    return { name, isSelected: isCurrent || isSelected, associatedName: isCurrent ? name : '' };
  });

const changeComponent = (
  state: MountpointsState,
  componentName: string,
  change: (mountpoints: NewMountpointsType[]) => NewMountpointsType[],
): MountpointsState => {
  // Handing back the same object signals an unknown component; addMountpoints relies on that
  // identity to choose between replacing and appending.
  if (!state.components.some(component => component.componentName === componentName)) return state;
  const components = state.components.map(component =>
    component.componentName === componentName
      ? { ...component, newMountpoints: change(component.newMountpoints) }
      : component,
  );
  return { components };
};

/**
 * Returns a function over the list, so that it fits the change argument of changeComponent. The
 * partial result is spread last and overrides the old fields.
 */
const changeNamed =
  (name: string, change: (mountpoint: NewMountpointsType) => Partial<NewMountpointsType>) =>
  (mountpoints: NewMountpointsType[]) =>
    mountpoints.map(mountpoint => (mountpoint.name === name ? { ...mountpoint, ...change(mountpoint) } : mountpoint));

export const mountpointMap = reducerOf(initialState, on => {
  on(Actions.addMountpoints, (state, { payload }) => {
    const { componentName, currentMountpoints } = payload;
    const newMountpoints = startOf(payload);
    const changed = changeComponent(state, componentName, () => newMountpoints);
    if (changed !== state) return changed;
    return { components: [...state.components, { componentName, newMountpoints, currentMountpoints }] };
  });

  on(Actions.selectNewMountpoint, (state, { payload }) =>
    changeComponent(
      state,
      payload.componentName,
      changeNamed(payload.mountpointName, ({ isSelected }) => ({ isSelected: !isSelected })),
    ),
  );

  // Choosing the name that is already associated clears it: 'A' and then 'A' again ends at '', 'A'
  // and then 'B' ends at 'B'.
  on(Actions.associateNameToNewMountpoint, (state, { payload: { componentName, mountpointName, associatedName } }) =>
    changeComponent(
      state,
      componentName,
      changeNamed(mountpointName, current => ({
        associatedName: current.associatedName === associatedName ? '' : associatedName,
      })),
    ),
  );

  on(Actions.changeComponentName, (state, { payload: { componentName, currentComponentIndex } }) => {
    // with() throws a RangeError for an index past the end, so the lookup comes first and such an
    // index keeps the state.
    const component = state.components[currentComponentIndex];
    return component
      ? { components: state.components.with(currentComponentIndex, { ...component, componentName }) }
      : state;
  });

  on(Actions.resetMountpointsMap, () => initialState);
});
