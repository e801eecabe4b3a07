/*
 * Posts a new organisation, then puts a success toast and the success action with the service's
 * answer. A post that throws reaches neither; `createOrgFailed` turns an error into the failure
 * action.
 */
import { call, put } from 'typed-redux-saga';
import { httpPost, toast } from '@/core/http';
import { orgCreateActions, type OrgCreateRequest } from './actions';

const postOrg = ({ org_name, slug, country_code }: OrgCreateRequest) =>
  httpPost('orgs', { name: org_name, slug, country_code });

export function* createOrg({ payload }: ReturnType<typeof orgCreateActions.createOrg>) {
  const answer = yield* call(postOrg, payload);
  yield* put(
    toast({
      title: '',
      message: 'Request submitted successfully. You will be notified once Org is created',
      kind: 'success',
    }),
  );
  yield* put(orgCreateActions.createOrgSuccess(answer));
}

export function* createOrgFailed(error: unknown) {
  yield* put(orgCreateActions.createOrgFailure(error));
}
