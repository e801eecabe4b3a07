import { type FetchStatus, reducerOf } from '@/core/reducer';
import { OrgUpdateActions as Actions, type OrgDetailsRecord } from './actions';

interface OrgDetailsState {
  status: FetchStatus | 'UPDATING';
  orgDetails?: OrgDetailsRecord;
}

const initialState: OrgDetailsState = { status: 'INIT' };

export const orgUpdateReducer = reducerOf(initialState, on => {
  on(Actions.fetchOrgDetails, state => ({ ...state, status: 'PROGRESS' }));
  on(Actions.updateOrg, state => ({ ...state, status: 'UPDATING' }));
  on([Actions.orgDetailsSuccess, Actions.updateOrgSuccess], (_, { data }) => ({ status: 'SUCCESS', orgDetails: data }));
  on([Actions.orgDetailsFailure, Actions.updateOrgFailure], state => ({ ...state, status: 'ERROR' }));
  on(Actions.orgDetailsReset, () => initialState);
});
