// What other features and the app may use of the powertrains.
export {
  DeletePowertrainActions,
  GetPowertrainActions,
  PowertrainActions,
  type PowertrainMode,
  type PowertrainRecord,
} from './actions';
