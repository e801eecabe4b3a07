// The form's slice.
import { reducerOf } from '@/core/reducer';
import { PowertrainActions as Actions } from './actions';
import { PowertrainInitialState } from './state';

export const powertrainController = reducerOf(PowertrainInitialState, on => {
  on(Actions.resetCurrentPowertrain, () => PowertrainInitialState);
});
