/*
 * Loads the organisations with a GET of `orgs` and puts them, read by the `organisation` shape,
 * into the success action. Its counterpart for errors tells the list and the selection alike,
 * since both wait for this answer.
 */
import { call, put } from 'typed-redux-saga';
import { list, listOf, record, text } from '@/core/api/shape';
import { httpGet, serverMessage } from '@/core/http';
import { OrgSelectActions } from '../selection/actions';
import { startPolicy } from '../startPolicy';
import type { OrganizationRecord } from '../types';
import { OrgListActions } from './actions';

// `last_switched_to` isn't listed here: it is kept as it comes, and any true value counts.
const entry = { name: text, slug: text };
const organisation = { ...entry, org_uuid: text, suborgs: list(record(entry)) };

const getOrgs = () => httpGet<{ results?: unknown }>('orgs', null, startPolicy);

export function* fetchOrgList() {
  const { results } = yield* call(getOrgs);
  // `results` is typed unknown, so `listOf` has to read it before the reducer may take it for
  // records.
  yield* put(OrgListActions.fetchOrgListSuccess(listOf<OrganizationRecord>(results, organisation)));
}

export function* orgListFailed(error: unknown) {
  yield* put(OrgListActions.fetchOrgListFailure(serverMessage(error)));
  yield* put(OrgSelectActions.switchOrgFailure(serverMessage(error)));
}
