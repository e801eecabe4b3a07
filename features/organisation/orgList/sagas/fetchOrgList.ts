/*
 * Fetches the organisations and puts their `results` into the success action; the saga for errors
 * reports to the list first and then to the selection.
 */
import { call, put } from 'typed-redux-saga';
import { httpGet, serverMessage } from '@/core/http';
import { OrgSelectActions } from '../../selection/actions';
import type { OrganizationRecord } from '../../types';
import { OrgListActions } from '../actions';

const getOrgs = () => httpGet<{ results: OrganizationRecord[] }>('orgs', null, { count: 3, delay: 1000 });

export function* fetchOrgList() {
  const { results } = yield* call(getOrgs);
  yield* put(OrgListActions.fetchOrgListSuccess(results));
}

export function* orgListFailed(error: unknown) {
  // Both actions carry the text of the same error.
  yield* put(OrgListActions.fetchOrgListFailure(serverMessage(error)));
  yield* put(OrgSelectActions.switchOrgFailure(serverMessage(error)));
}
