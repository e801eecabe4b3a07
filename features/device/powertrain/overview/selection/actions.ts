/*
 * Defines the actions that set and clear the powertrain chosen on the screen. The type constants
 * are read off the creators, so the two can't drift apart.
 */
import { action } from '@/core/sagas/operation';
import type { PowertrainTreeNode } from '../tree/treeData';

export const PowertrainsScreenActions = {
  addSelectedPowertrain: action(
    'DEVICE/POWERTRAIN_SCREEN/CONTROLLER/ADD_SELECTED_POWERTRAIN',
    (selectedPT: PowertrainTreeNode) => ({ selectedPT }),
  ),
  removeSelectedPowertrain: action('DEVICE/POWERTRAIN_SCREEN/CONTROLLER/REMOVE_SELECTED_POWERTRAIN'),
};

export const PowertrainsScreenActionTypes = {
  ADD_SELECTED_POWERTRAIN: PowertrainsScreenActions.addSelectedPowertrain.type,
  REMOVE_SELECTED_POWERTRAIN: PowertrainsScreenActions.removeSelectedPowertrain.type,
} as const;
