import { type FetchStatus, reducerOf } from '@/core/reducer';
import { SetDefaultDashboardActions as Actions } from './actions';

const initial: { status: FetchStatus; setDefaultDashboardData: object } = {
  status: 'INIT',
  setDefaultDashboardData: {},
};

export const setDefaultDashboardReducer = reducerOf(initial, on => {
  on(Actions.setDefaultDashboard, state => ({ ...state, status: 'PROGRESS' }));
  on(Actions.setDefaultDashboardSuccess, (_, { payload }) => ({ status: 'SUCCESS', setDefaultDashboardData: payload }));
  on(Actions.setDefaultDashboardFailure, state => ({ ...state, status: 'ERROR' }));
  on(Actions.resetState, () => initial);
});
