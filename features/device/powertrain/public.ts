// What other features and the app may use of the powertrains.
export { POWERTRAIN_ACTION_COMMANDS } from './actionTypes';
export {
  CreatePowertrainActions,
  type CreatePowertrainType,
  DeletePowertrainActions,
  type EditPowertrainData,
  EditPowertrainActions,
  GetPowertrainActions,
  GetPowertrainComponentsActions,
} from './cloud/actions';
export { PowertrainActions } from './form/actions';
export { MountpointActions } from './mountpointMap/actions';
export type {
  AssetType,
  CreatePowertrainRequestType,
  EditPowertrainRequestObject,
  EditPTAsset,
  ManualNBSType,
  PowertrainAsset,
  PowertrainMode,
  PowertrainObjectType,
  PowertrainResponse,
} from './types';
export { PowertrainsScreenActions, PowertrainsScreenActionTypes } from './overview/selection/actions';
export { usePowertrainEditor } from './usePowertrainEditor';
