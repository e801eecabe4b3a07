// Which places of a component carry sensors and, when its model changes, which place takes over which old one.
import type { NewMountpointsType } from '../mountpointMap/actions';
import type { PowertrainFormAsset, PowertrainState } from './state';

const isOrAre = (names: readonly string[]) => (names.length > 1 ? 'are' : 'is');

/** The error to show when the new mount points don't take over every current one exactly once. */
export const associatedNameError = (
  mountpoints: readonly NewMountpointsType[] | undefined,
  current: readonly string[] | undefined,
): string | undefined => {
  // Without both lists there is nothing to compare. A component with no saved mount points
  // therefore gets no error.
  if (!mountpoints || !current) return undefined;
  if (mountpoints.length < current.length) return `Selected Model"s mountpoints are less than current mountpoints`;

  // Lines up with `current` by index, so `heirs[place]` is the first new mount point that claims
  // `current[place]`, or undefined when none does.
  const heirs = current.map(name => mountpoints.find(({ associatedName }) => associatedName === name));
  const orphans = current.filter((_, place) => !heirs[place]);
  // `|| []` lets flatMap drop entries without an association, whether undefined or "". Otherwise
  // two unassociated places would count as a repeat.
  const associated = mountpoints.flatMap(({ associatedName }) => associatedName || []);
  // Keeps each occurrence after the first: associations A, B, A give `['A']`, because the last A
  // sits at 2 while indexOf finds 0.
  const repeated = associated.filter((name, place) => associated.indexOf(name) < place);
  // Collects the new mount point's own name, not the old one it takes over, since the new one is
  // what has to be ticked.
  const unselected = heirs.flatMap(heir => (heir && !heir.isSelected ? heir.name : []));

  if (orphans.length > 0)
    return `Mountpoint${orphans.length > 1 ? 's' : ''} ${orphans.join(', ')} ${isOrAre(orphans)} not yet associated`;
  if (repeated.length > 0) return `${repeated.join(', ')} ${isOrAre(repeated)} associated multiple times`;
  if (unselected.length > 0) return `${unselected.join(', ')} ${isOrAre(unselected)} not yet selected`;
  return undefined;
};

type Change = (component: PowertrainFormAsset) => PowertrainFormAsset;

/** Only a saved powertrain has sensors that must find a new place. */
const checked = (mode: PowertrainState['mode'], component: PowertrainFormAsset): PowertrainFormAsset => {
  // Outside edit mode the component passes through as it is, with whatever error and `isError` it
  // already had.
  if (mode !== 'edit') return component;
  const error = associatedNameError(component.mountpoints.value, component.currentMountpoints);
  return { ...component, mountpoints: { ...component.mountpoints, error }, isError: Boolean(error) };
};

const startInEdit = ({ name }: NewMountpointsType, current: readonly string[]): NewMountpointsType =>
  current.includes(name)
    ? { name, isSelected: true, associatedName: name, isDisabled: true }
    : { name, isSelected: false, isDisabled: false };

export const setMountpoints =
  (mode: PowertrainState['mode'], given: NewMountpointsType[]): Change =>
  component => {
    // A component added during an edit has no old sensors to rehouse, so its mount points are
    // taken as given instead of being matched by name.
    const isSaved = mode === 'edit' && !component.isNew;
    const value = isSaved ? given.map(entry => startInEdit(entry, component.currentMountpoints ?? [])) : given;
    return checked(mode, { ...component, mountpoints: { value } });
  };

/**
 * Rebuilds `mountpoints` from `value` alone, which drops the previous error. Callers must set a
 * fresh one where it is needed. An unknown name changes no entry but still clears the error.
 */
const replace = (
  component: PowertrainFormAsset,
  name: string,
  change: (mountpoint: NewMountpointsType) => NewMountpointsType,
): PowertrainFormAsset => ({
  ...component,
  mountpoints: { value: component.mountpoints.value.map(entry => (entry.name === name ? change(entry) : entry)) },
});

/** Ticks or unticks a mount point; without `choice` it toggles. */
export const selectMountpoint =
  (name: string, choice?: boolean): Change =>
  component => {
    // `??` and not `||`: an explicit `false` has to untick, and only a missing choice toggles.
    const changed = replace(component, name, ({ isSelected, associatedName }) => ({
      name,
      isSelected: choice ?? !isSelected,
      associatedName,
    }));
    const { value } = changed.mountpoints;
    // Unticking the last place is still stored. Only the message is added, and `isError` stays
    // untouched here.
    if (value.some(({ isSelected }) => isSelected)) return changed;
    return { ...changed, mountpoints: { value, error: 'Select at least one mountpoint' } };
  };

/**
 * Unticking keeps `associatedName`, so in edit mode the check can answer "C is not yet selected"
 * for a place that is linked but unticked.
 */
export const selectMappedMountpoint =
  (mode: PowertrainState['mode'], name: string, choice?: boolean): Change =>
  component =>
    checked(
      mode,
      replace(component, name, entry => ({ ...entry, isSelected: choice ?? !entry.isSelected })),
    );

/** Choosing the same current mount point again ends the association. */
export const associateMountpoint =
  (mode: PowertrainState['mode'], name: string, current: string): Change =>
  component =>
    checked(
      mode,
      replace(component, name, ({ isSelected, associatedName }) => ({
        name,
        isSelected,
        associatedName: associatedName === current ? undefined : current,
      })),
    );
