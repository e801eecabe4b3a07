import { all, call } from 'typed-redux-saga';
import { key, list, record, recordOf, text } from '@/core/api/shape';
import { APIServices } from '@/core/api/services';
import { httpGet, httpPut } from '@/core/api/verbs';
import { reasonOf } from '@/core/sagas/apiErrorToast';
import { change, question } from '@/core/sagas/cloud';
import { OrgListActions } from '@/features/organisation/public';
import { OrgUpdateActions as Actions, type OrgDetailsRecord } from './actions';

const place = { name: text, slug: key(text) };
const detailsOf = (answer: unknown) => recordOf<OrgDetailsRecord>(answer, { ...place, suborgs: list(record(place)) });

// Both name their service: by its path alone an organisation called "device-co" would be asked of the device service.
const details = question({
  asks: Actions.fetchOrgDetails,
  answers: Actions.orgDetailsSuccess,
  fails: Actions.orgDetailsFailure,
  forgets: Actions.orgDetailsReset,
  send: async ({ payload: { slug } }) => detailsOf(await httpGet(`orgs/${slug}`, null, undefined, APIServices.HOST)),
  spinner: () => Actions.fetchOrgDetails.type,
  tells: reasonOf,
});

const update = change({
  asks: Actions.updateOrg,
  answers: Actions.updateOrgSuccess,
  fails: Actions.updateOrgFailure,
  send: async ({ payload: { slug, name, url } }) =>
    detailsOf(await httpPut(`orgs/${slug}`, { name, url }, undefined, APIServices.HOST)),
  spinner: () => Actions.updateOrg.type,
  done: () => 'Organization Updated Successfully!',
  tells: reasonOf,
  shownBy: () => [OrgListActions.fetchOrgList()],
});

export function* watchOrgUpdate() {
  yield* all([call(details.watch), call(update.watch)]);
}
