import { type FetchStatus, reducerOf } from '@/core/reducer';
import { organisationLeft } from '@/core/sagas/resetTypes';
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
  // What was only read again stays on screen.
  on(Actions.orgDetailsFailure, state => (state.status === 'SUCCESS' ? state : { ...state, status: 'ERROR' }));
  on(Actions.updateOrgFailure, state => ({ ...state, status: 'ERROR' }));
  on([Actions.orgDetailsReset, organisationLeft], () => initialState);
});
