/*
 * Describes both creations to `change` and exports the watcher that each description yields. A
 * description ties the request action to its two outcomes, the call to send and the texts for the
 * user. Failures take their text from the error through `reasonOf`.
 */
import { httpPost } from '@/core/api/verbs';
import { reasonOf } from '@/core/sagas/apiErrorToast';
import { change } from '@/core/sagas/cloud';
import { OrgListActions } from '../orgList/actions';
import { orgCreateActions, subOrgCreateActions } from './actions';

const organisation = change({
  asks: orgCreateActions.createOrg,
  answers: orgCreateActions.createOrgSuccess,
  fails: orgCreateActions.createOrgFailure,
  send: ({ payload: { org_name, slug, country_code } }) => httpPost('orgs', { name: org_name, slug, country_code }),
  // The request's own type names the spinner, which gives the two creations different names.
  spinner: () => orgCreateActions.createOrg.type,
  // It is made minutes later, so there is nothing to read again yet.
  done: () => ({ title: '', message: 'Request submitted successfully. You will be notified once Org is created' }),
  tells: reasonOf,
});

const subOrganisation = change({
  asks: subOrgCreateActions.createSubOrg,
  answers: subOrgCreateActions.createSubOrgSuccess,
  fails: subOrgCreateActions.createSubOrgFailure,
  send: ({ payload: { orgSlug, subOrgName, subOrgSlug } }) =>
    httpPost(`orgs/${orgSlug}/suborgs`, { name: subOrgName, slug: subOrgSlug }),
  spinner: () => subOrgCreateActions.createSubOrg.type,
  done: () => 'Sub-Organization created successfully!',
  tells: reasonOf,
  // A sub-organisation can be listed as soon as the post succeeds, so the list is read again,
  // unlike after `organisation`.
  shownBy: () => [OrgListActions.fetchOrgList()],
});

export const watchCreateOrgRequest = organisation.watch;
export const watchCreateSubOrgRequest = subOrganisation.watch;
