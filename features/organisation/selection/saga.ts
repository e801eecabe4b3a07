// Tells the service where the user works now, so that the same place opens next time. Only the latest choice counts, and
// it is told until the service has heard it.
import { httpPost } from '@/core/api/verbs';
import { reasonOf } from '@/core/sagas/apiErrorToast';
import { question } from '@/core/sagas/cloud';
import type { OrgEntry } from '../types';
import { OrgSelectActions } from './actions';

const report = question({
  asks: OrgSelectActions.switchOrg,
  answers: OrgSelectActions.switchOrgSuccess,
  fails: OrgSelectActions.switchOrgFailure,
  isOfUser: true,
  send: async ({ payload }): Promise<OrgEntry> => {
    await httpPost(`orgs/${payload.slug}/mark_last_switch_to`, {});
    return payload;
  },
  spinner: () => OrgSelectActions.switchOrg.type,
  tells: reasonOf,
});

export const watchOrgSelectorSaga = report.watch;
