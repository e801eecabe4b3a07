import { call, delay, put } from 'typed-redux-saga';
import { due, list, listOf, text } from '@/core/api/shape';
import { httpGet } from '@/core/http';
import { isReload } from '@/core/reducer';
import type { DashboardRecord } from '../types';
import { DashboardListActions as Actions } from './actions';

type Request = ReturnType<typeof Actions.getDashboardList>;

/** A switch of organisation changes slug, user and role one after the other: only the last is worth a request. */
const settleMs = 200;

const dashboard = { name: due(text, '--'), role_uuids: list(text) };

export const getDashboards = async ({ slug, role_uuid }: Request['payload']) =>
  listOf<DashboardRecord>(await httpGet(`orgs/${slug}/dashboard/dashboard_type/${role_uuid}`), dashboard);

export function* getDashboardListData({ payload }: Request) {
  yield* delay(settleMs);
  yield* put(Actions.handleGetDashboardListSuccess(yield* call(getDashboards, payload)));
}

/** When the list was only being read again, a failure is ignored: the one on screen stays. */
export function* dashboardListFailed(error: unknown, request: Request) {
  if (!isReload(request)) yield* put(Actions.handleGetDashboardListFailure(error));
}
