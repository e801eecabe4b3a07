// What other features and the app may use of the vibration analysis.
import { action } from '@/core/sagas/operation';

export const VAMasterControllerActions = {
  /** A new analysis starts from nothing. */
  resetVAMasterController: action('WORKFLOW/VA/MASTER_CONTROLLER/RESET_VA_MASTER_CONTROLLER'),
};
