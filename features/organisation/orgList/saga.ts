// Asks for the user's organisations. They belong to him, whichever of them he works in.
import { all, call, put, takeEvery } from 'typed-redux-saga';
import { RequestError } from '@/core/api/restClient';
import { list, record, resultsOf, text } from '@/core/api/shape';
import { httpGet } from '@/core/http';
import type { FetchStatus } from '@/core/reducer';
import { reasonOf } from '@/core/sagas/apiErrorToast';
import { question } from '@/core/sagas/cloud';
import { isRecord } from '@/core/utils/records';
import { OrgSelectActions } from '../selection/actions';
import { startPolicy } from '../startPolicy';
import type { OrganizationRecord } from '../types';
import { OrgListActions } from './actions';
import { postProcessOrgsAndSuborgs } from './prepareOrgList';

// `last_switched_to` isn't listed here: it is kept as it comes, and any true value counts.
const entry = { name: text, slug: text };
const organisation = { ...entry, org_uuid: text, suborgs: list(record(entry)) };

const organisationsOf = (answer: unknown): OrganizationRecord[] => {
  // Taken for an empty list, an answer without one would put the user out of his organisation.
  if (!isRecord(answer) || answer.results === undefined) throw new RequestError('The organisations were not told');
  return resultsOf<OrganizationRecord>(answer, organisation);
};

const organisations = question({
  asks: OrgListActions.fetchOrgList,
  answers: OrgListActions.fetchOrgListSuccess,
  fails: OrgListActions.fetchOrgListFailure,
  isOfUser: true,
  send: async () => organisationsOf(await httpGet('orgs', null, startPolicy)),
  spinner: () => OrgListActions.fetchOrgList.type,
  tells: reasonOf,
});

export interface OrgListState {
  status: FetchStatus;
  orgList: readonly OrganizationRecord[];
}

export const orgList = organisations.slice<Pick<OrgListState, 'orgList'>>({ orgList: [] }, ({ response }) => ({
  orgList: postProcessOrgsAndSuborgs(response),
}));

function* tellSelection({ error }: ReturnType<typeof OrgListActions.fetchOrgListFailure>) {
  yield* put(OrgSelectActions.switchOrgFailure(error));
}

export function* watchOrganisationListSaga() {
  yield* all([call(organisations.watch), takeEvery(OrgListActions.fetchOrgListFailure.type, tellSelection)]);
}
