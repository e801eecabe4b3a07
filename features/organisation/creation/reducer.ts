/*
 * Keeps the progress of both creations, each in a slice that moves on its own actions only. A
 * request sets CREATING, its outcome SUCCESS or ERROR, and a reset returns to the starting object.
 */
import { reducerOf } from '@/core/reducer';
import { orgCreateActions, subOrgCreateActions } from './actions';

export enum CREATE_ORG_STATUS {
  INIT,
  CREATING,
  SUCCESS,
  ERROR,
}

/**
 * READY comes before CREATING here, so the numbers don't line up with CREATE_ORG_STATUS: SUCCESS
 * is 3 here and 2 there. Compare a status only with its own enum.
 */
export enum CREATE_SUB_ORG_STATUS {
  INIT,
  READY,
  CREATING,
  SUCCESS,
  ERROR,
}

export const initialState: { status: CREATE_ORG_STATUS } = { status: CREATE_ORG_STATUS.INIT };

export const orgCreate = reducerOf(initialState, on => {
  on(orgCreateActions.createOrg, () => ({ status: CREATE_ORG_STATUS.CREATING }));
  on(orgCreateActions.createOrgSuccess, () => ({ status: CREATE_ORG_STATUS.SUCCESS }));
  on(orgCreateActions.createOrgFailure, () => ({ status: CREATE_ORG_STATUS.ERROR }));
  on(orgCreateActions.resetCreateOrg, () => initialState);
});

interface SubOrgCreateState {
  status: CREATE_SUB_ORG_STATUS;
  /** What the creation starts from, kept until a reset. */
  org?: unknown;
}

const nothingStarted: SubOrgCreateState = { status: CREATE_SUB_ORG_STATUS.INIT };

export const subOrgCreate = reducerOf(nothingStarted, on => {
  on(subOrgCreateActions.initSubOrg, (_, { payload }) => ({ status: CREATE_SUB_ORG_STATUS.READY, org: payload }));
  // Spreading the state keeps `org` through the request and its outcome. Without it, `org` would
  // be gone as soon as the creation starts.
  on(subOrgCreateActions.createSubOrg, state => ({ ...state, status: CREATE_SUB_ORG_STATUS.CREATING }));
  on(subOrgCreateActions.createSubOrgSuccess, state => ({ ...state, status: CREATE_SUB_ORG_STATUS.SUCCESS }));
  on(subOrgCreateActions.createSubOrgFailure, state => ({ ...state, status: CREATE_SUB_ORG_STATUS.ERROR }));
  on(subOrgCreateActions.resetSubOrg, () => nothingStarted);
});
