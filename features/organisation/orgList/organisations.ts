// Asks for the user's organisations. They belong to him, whichever of them he works in.
import { all, call, put, takeEvery } from 'typed-redux-saga';
import { key, list, record, resultsOf, text } from '@/core/api/shape';
import { httpGet } from '@/core/api/verbs';
import type { FetchStatus } from '@/core/reducer';
import { reasonOf } from '@/core/sagas/apiErrorToast';
import { question } from '@/core/sagas/cloud';
import { OrgSelectActions } from '../selection/actions';
import { startPolicy, startTries } from '../startPolicy';
import type { OrganizationRecord } from '../types';
import { OrgListActions } from './actions';
import { postProcessOrgsAndSuborgs } from './prepareOrgList';

// `last_switched_to` isn't listed here: it is kept as it comes, and any true value counts.
const entry = { name: text, slug: key(text) };
const organisation = { ...entry, org_uuid: text, suborgs: list(record(entry)) };

/**
 * The watcher and the slice are both made from this one description, so they can't differ in the
 * actions they go by.
 */
const organisations = question({
  asks: OrgListActions.fetchOrgList,
  answers: OrgListActions.fetchOrgListSuccess,
  fails: OrgListActions.fetchOrgListFailure,
  isOfUser: true,
  // `resultsOf` takes the whole answer, not its `results`. What it returns reaches the slice as
  // the `response` of the success action.
  send: async (_request, isQuiet) =>
    resultsOf<OrganizationRecord>(await httpGet('orgs', null, startPolicy(isQuiet)), organisation),
  tries: startTries,
  spinner: () => OrgListActions.fetchOrgList.type,
  tells: reasonOf,
});

export interface OrgListState {
  status: FetchStatus;
  orgList: readonly OrganizationRecord[];
}

/**
 * The question brings `status` itself, so just the list is given here. A success replaces it whole
 * with a sorted and linked copy.
 */
export const orgList = organisations.slice<Pick<OrgListState, 'orgList'>>({ orgList: [] }, ({ response }) => ({
  orgList: postProcessOrgsAndSuborgs(response),
}));

/**
 * Without a list nothing can be selected, so the same error text goes on to the selection, whose
 * reducer then shows ERROR but keeps its entry.
 */
function* tellSelection({ error }: ReturnType<typeof OrgListActions.fetchOrgListFailure>) {
  yield* put(OrgSelectActions.switchOrgFailure(error));
}

export function* watchOrganisationListSaga() {
  // `all` starts both together. One after the other, `tellSelection` would begin to listen when
  // `watch` had ended, and would miss the failures put until then.
  yield* all([call(organisations.watch), takeEvery(OrgListActions.fetchOrgListFailure.type, tellSelection)]);
}
