// Which place of a component's new model takes over the sensor of which place of the old one.
import { action } from '@/core/sagas/operation';

export interface NewMountpointsType {
  name: string;
  isSelected: boolean;
  /** The current mount point that this one takes over. */
  associatedName?: string;
  /** The old model has a mount point of this name too, so it can't take over another one. */
  isDisabled?: boolean;
}

export interface AddMountpointsType {
  componentName: string;
  newMountpoints: Pick<NewMountpointsType, 'name' | 'isSelected'>[];
  currentMountpoints: string[];
}
export interface SelectNewMountpointType {
  componentName: string;
  mountpointName: string;
}
export interface AssociateNameToNewMountpointType extends SelectNewMountpointType {
  associatedName: string;
}
export interface ChangeMountpointNameType {
  componentName: string;
  currentComponentIndex: number;
}

export const MountpointActions = {
  addMountpoints: action('FEATURES/DEVICE/EDIT_POWERTRAIN_ADD_MOUNTPOINTS', (payload: AddMountpointsType) => ({
    payload,
  })),
  selectNewMountpoint: action(
    'FEATURES/DEVICE/EDIT_POWERTRAIN_SELECT_NEW_MOUNTPOINTS',
    (payload: SelectNewMountpointType) => ({ payload }),
  ),
  associateNameToNewMountpoint: action(
    'FEATURES/DEVICE/EDIT_POWERTRAIN_ASSOCIATE_NEW_MOUNTPOINTS',
    (payload: AssociateNameToNewMountpointType) => ({ payload }),
  ),
  changeComponentName: action(
    'FEATURES/DEVICE/EDIT_POWERTRAIN_CHANGE_COMPONENT_NAME',
    (payload: ChangeMountpointNameType) => ({ payload }),
  ),
  resetMountpointsMap: action('FEATURES/DEVICE/EDIT_POWERTRAIN_CLEAR_MOUNTPOINTS'),
};
