/*
 * Keeps a single selected powertrain in the store: adding one replaces the former, and removing
 * goes back to the empty state, where selectedPowertrain is undefined.
 */
import { reducerOf } from '@/core/reducer';
import type { PowertrainTreeNode } from '../tree/treeData';
import { PowertrainsScreenActions } from './actions';

interface PowertrainsScreenState {
  /** As it stood in the tree when it was chosen. */
  selectedPowertrain?: PowertrainTreeNode;
}

const initialState: PowertrainsScreenState = {};

export const powertrainsScreenReducer = reducerOf(initialState, on => {
  on(PowertrainsScreenActions.addSelectedPowertrain, (_, { selectedPT }) => ({ selectedPowertrain: selectedPT }));
  on(PowertrainsScreenActions.removeSelectedPowertrain, () => initialState);
});
