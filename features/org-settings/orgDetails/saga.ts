import { all, call, put, takeEvery } from 'typed-redux-saga';
import { list, record, recordOf, text } from '@/core/api/shape';
import { APIServices, httpGet, httpPut, safeSaga, toast } from '@/core/http';
import { OrgListActions } from '@/features/organisation/public';
import { OrgUpdateActions as Actions, type OrgDetailsRecord, type OrgUpdateRequest } from './actions';

// Both name their service: by its path alone an organisation called "device-co" would be asked of the device service.
const getDetails = (slug: string) => httpGet<unknown>(`orgs/${slug}`, null, undefined, APIServices.HOST);
const putDetails = ({ slug, name, url }: OrgUpdateRequest) =>
  httpPut<unknown>(`orgs/${slug}`, { name, url }, undefined, APIServices.HOST);

const place = { name: text, slug: text };
const detailsOf = (answer: unknown) => recordOf<OrgDetailsRecord>(answer, { ...place, suborgs: list(record(place)) });

function* fetchDetails({ payload }: ReturnType<typeof Actions.fetchOrgDetails>) {
  yield* put(Actions.orgDetailsSuccess(detailsOf(yield* call(getDetails, payload.slug))));
}

function* fetchDetailsFailed() {
  yield* put(Actions.orgDetailsFailure());
}

function* updateDetails({ payload }: ReturnType<typeof Actions.updateOrg>) {
  const answer = yield* call(putDetails, payload);
  yield* put(toast({ title: 'Success', message: 'Organization Updated Successfully!', kind: 'success' }));
  yield* put(Actions.updateOrgSuccess(detailsOf(answer)));
  yield* put(OrgListActions.fetchOrgList());
}

function* updateDetailsFailed(error: unknown) {
  yield* put(Actions.updateOrgFailure(error));
}

function* watchDetails() {
  const { type } = Actions.fetchOrgDetails;
  const outdatedBy = [Actions.orgDetailsReset.type];
  const options = {
    progressId: type,
    showProgress: true,
    showAPIErrorToast: true,
    outdatedBy,
    onError: fetchDetailsFailed,
  };
  yield* takeEvery(type, safeSaga(fetchDetails, options));
}

function* watchUpdate() {
  const { type } = Actions.updateOrg;
  const options = { progressId: type, showProgress: true, showAPIErrorToast: true, onError: updateDetailsFailed };
  yield* takeEvery(type, safeSaga(updateDetails, options));
}

export function* watchOrgUpdate() {
  yield* all([call(watchDetails), call(watchUpdate)]);
}
