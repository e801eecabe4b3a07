// The sub-organisations of the current slug, as other records name them.
import { all, call, put, takeEvery } from 'typed-redux-saga';
import { key, resultsOf, text } from '@/core/api/shape';
import { httpGet } from '@/core/api/verbs';
import type { FetchStatus } from '@/core/reducer';
import { reasonOf } from '@/core/sagas/apiErrorToast';
import { question } from '@/core/sagas/cloud';
import { OrgSelectActions } from '../selection/actions';
import type { SubOrganization } from '../types';
import { SubOrgListActions } from './actions';

const subOrganisation = { uuid: key(text), name: text, slug: text };

/**
 * Ties one request to its four actions: the first starts it, the next two carry its outcome and
 * the last one drops it. The reducer and the watcher below both come from this object, so they
 * follow the same actions.
 */
const subOrganisations = question({
  asks: SubOrgListActions.fetchSubOrgList,
  answers: SubOrgListActions.fetchSubOrgListSuccess,
  fails: SubOrgListActions.fetchSubOrgListFailure,
  forgets: SubOrgListActions.fetchSubOrgListReset,
  send: async ({ payload: { slug } }) =>
    resultsOf<SubOrganization>(await httpGet(`orgs/${slug}/suborgs`, null), subOrganisation),
  tries: { count: 3, delay: 1000 },
  // The same id for whatever slug, because it is the type of the request and not its payload.
  spinner: () => SubOrgListActions.fetchSubOrgList.type,
  tells: reasonOf,
});

// Made once: `localeCompare` makes its own for each comparison.
const names = new Intl.Collator();

/** An entry without a name stays where the service put it. */
const byName = (a: SubOrganization, b: SubOrganization) => (a.name && b.name ? names.compare(a.name, b.name) : 0);

/**
 * Copies the entries and sorts the new array, since `sort` works in place and the payload is
 * readonly. Names are collated, so 'a' comes before 'B'.
 */
export const getAtoZSortedSuborgList = (subOrgs: readonly SubOrganization[]): SubOrganization[] =>
  subOrgs.map(subOrg => ({ ...subOrg })).sort(byName);

export interface SubOrgListState {
  status: FetchStatus;
  subOrgList: readonly SubOrganization[];
}

/**
 * The initial value names the list alone; the slice keeps `status` beside it, which starts as
 * 'INIT'.
 */
export const subOrgListReducer = subOrganisations.slice<Pick<SubOrgListState, 'subOrgList'>>(
  { subOrgList: [] },
  ({ payload }) => ({
    subOrgList: getAtoZSortedSuborgList(payload),
  }),
);

/**
 * Passes the text on unchanged, so that the selection gives the same reason as the list.
 */
function* tellSelection({ payload }: ReturnType<typeof SubOrgListActions.fetchSubOrgListFailure>) {
  yield* put(OrgSelectActions.switchOrgFailure(payload));
}

export function* watchSubOrganisationListSaga() {
  // `all` starts both side by side, so the listener for failures doesn't have to wait until the
  // watcher returns.
  yield* all([call(subOrganisations.watch), takeEvery(SubOrgListActions.fetchSubOrgListFailure.type, tellSelection)]);
}
