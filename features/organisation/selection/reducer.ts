/*
 * Holds the chosen entry and how far the switch to it has come. The entry is stored as soon as the
 * switch is asked for, and the success stores it again with READY.
 */
import { reducerOf } from '@/core/reducer';
import type { OrgEntry } from '../types';
import { OrgSelectActions } from './actions';

export type OrgSelectorStatus = 'UNKNOWN' | 'UPDATING_SELECTION' | 'READY' | 'ERROR' | 'NO_ORG_FOUND' | 'SELECT';

export interface OrgSelectorState {
  status: OrgSelectorStatus;
  /** The entry as the organisation list holds it. */
  selectedOrg: OrgEntry | null;
}

export const orgSelector = reducerOf<OrgSelectorState>({ status: 'UNKNOWN', selectedOrg: null }, on => {
  on(OrgSelectActions.switchOrg, (_, { payload }) => ({ status: 'UPDATING_SELECTION', selectedOrg: payload }));
  on(OrgSelectActions.switchOrgSuccess, (_, { payload }) => ({ status: 'READY', selectedOrg: payload }));
  // The entry kept is the one just asked for, as `switchOrg` has already replaced the one before.
  on(OrgSelectActions.switchOrgFailure, state => ({ ...state, status: 'ERROR' }));
  on(OrgSelectActions.noOrgFound, state => ({ ...state, status: 'NO_ORG_FOUND' }));
  on(OrgSelectActions.selectOrg, state => ({ ...state, status: 'SELECT' }));
});
