// Tells the service where the user works now, so that the same place opens next time.
import { call, put } from 'typed-redux-saga';
import { httpPost, serverMessage } from '@/core/http';
import { describeError } from '@/core/logging/describeError';
import { OrgSelectActions } from './actions';

const markLastSwitchTo = (slug: string) => httpPost(`orgs/${slug}/mark_last_switch_to`, {});

export function* reportSwitch({ payload }: ReturnType<typeof OrgSelectActions.switchOrg>) {
  yield* call(markLastSwitchTo, payload.slug);
  yield* put(OrgSelectActions.switchOrgSuccess(payload));
}

export function* switchFailed(error: unknown) {
  console.error('Error in switchOrganisationSaga:', describeError(error));
  yield* put(OrgSelectActions.switchOrgFailure(serverMessage(error)));
}
